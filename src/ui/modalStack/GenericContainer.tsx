import type { ReactNode } from 'react';
import { useLayout } from '@/core/layout/useLayout';
import { match } from '@/core/match';
import { useTranslation } from '@/i18n/IntlProvider';
import { IconButton } from '../buttons/IconButton';
import { ScrollView, View } from '../primitives';
import { dismiss } from './ModalStack';

const positionClasses = {
  mobile: 'flex-1 justify-end items-center',
  tablet: 'flex-1 justify-center items-center',
};
const cardClasses = {
  mobile: 'p-4 rounded-t-3xl w-full mt-16 flex-shrink',
  tablet: 'p-4 rounded-3xl w-2/3 flex-shrink',
};

const backgroundClass = 'bg-light-ui dark:bg-dark-ui';

type GenericContainerProps = { showDismiss?: boolean; children?: ReactNode };

/** The standard sheet of the modal stack: at the bottom on phones, centred on tablets. */
export function GenericContainer({ showDismiss = false, children }: GenericContainerProps) {
  const { __ } = useTranslation();
  const { formFactor } = useLayout();

  return (
    <View className={match(formFactor, positionClasses)}>
      <View className={`${backgroundClass} ${match(formFactor, cardClasses)}`}>
        <ScrollView className="flex-shrink" showsVerticalScrollIndicator={false}>
          {showDismiss && (
            <View className="flex-row-natural">
              <IconButton icon="close" accessibilityLabel={__('Close')} onPress={dismiss} />
            </View>
          )}
          {children}
        </ScrollView>
      </View>
    </View>
  );
}
