/*
 * Lays out a sheet's content in a rounded, scrollable box whose position and width depend on the
 * form factor. The optional close button calls the stack's `dismiss`, which removes the newest
 * sheet, so the container needs no callback from its parent.
 */
import type { ReactNode } from 'react';
import { useFormFactor } from '@/core/layout/useLayout';
import { useTranslation } from '@/i18n/IntlProvider';
import { IconButton } from '../buttons/IconButton';
import { ScrollView, View } from '../primitives';
import { dismiss } from './ModalStack';

type GenericContainerProps = { showDismiss?: boolean; children?: ReactNode };

/** The standard sheet of the modal stack: at the bottom on phones, centred on tablets. */
export function GenericContainer({ showDismiss = false, children }: GenericContainerProps) {
  const { __ } = useTranslation();
  const isTablet = useFormFactor() === 'tablet';

  // `flex-shrink` on both the box and the `ScrollView` keeps a short sheet as small as its
  // content, and makes a tall one scroll instead of growing off the screen.
  return (
    <View className={['flex-1 items-center', isTablet ? 'justify-center' : 'justify-end']}>
      <View
        className={[
          'p-4 flex-shrink bg-light-ui dark:bg-dark-ui',
          isTablet ? 'rounded-3xl w-2/3' : 'rounded-t-3xl w-full mt-16',
        ]}
      >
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
