import { useTranslation } from '@/i18n/IntlProvider';
import { TextButton } from '../buttons/TextButton';
import { ImIcon } from '../icons/ImIcon';
import { View } from '../primitives';
import { AppText } from '../text/AppText';

/** Stands in place of a page or a screen that could not be loaded. */
export function LoadFailure({ onTryAgain }: { onTryAgain: () => void }) {
  const { __ } = useTranslation();
  return (
    <View
      accessibilityRole="alert"
      className="flex-1 items-center justify-center p-6 bg-light-ui dark:bg-dark-ui"
    >
      <ImIcon name="offline" size={40} className="text-dark-text-200 dark:text-light-text-200" />
      <AppText variant="body-copy" className="mt-4 mb-6 text-center">
        {__('Please check your internet connection and try again')}
      </AppText>
      <TextButton title={__('Try again')} buttonStyle="primary" onPress={onTryAgain} />
    </View>
  );
}
