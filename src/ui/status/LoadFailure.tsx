import { useTranslation } from '@/i18n/IntlProvider';
import { TextButton } from '../buttons/TextButton';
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
      <AppText variant="body-copy" className="mb-6 text-center">
        {__('Please check your internet connection and try again')}
      </AppText>
      <TextButton title={__('Try again')} buttonStyle="primary" onPress={onTryAgain} />
    </View>
  );
}
