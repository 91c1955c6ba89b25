/*
 * Tells the user that creating a board failed, and offers to try again or go back. It holds no
 * state: both buttons just call the functions passed in.
 */
import { useTranslation } from '@/i18n/IntlProvider';
import { TextButton } from '@/ui/buttons/TextButton';
import { EmojiImage } from '@/ui/images/EmojiImage';
import { ScrollView, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';

type CreateErrorViewProps = { onTryAgain: () => void; goBack: () => void };

export function CreateErrorView({ onTryAgain, goBack }: CreateErrorViewProps) {
  const { __ } = useTranslation();
  // The spare height is split 2:1 to place the content above the middle. Of 300 spare points, 100
  // end up above it and 200 below. If the content is taller than the screen, it scrolls.
  return (
    <ScrollView className="flex-1" contentContainerStyle={{ flexGrow: 1 }}>
      <View
        accessibilityLiveRegion="polite"
        collapsable={false}
        className="items-center justify-center p-6"
        style={{ flexGrow: 2 }}
      >
        <EmojiImage emoji="😰" />
        <AppText variant="heading-2" className="mt-3 text-center">
          {__('Oops!')}
        </AppText>
        <AppText variant="body-copy" className="mt-1 mb-6 text-center">
          {__('This is embarassing. We made an error while making your corkel.')}
        </AppText>
        <TextButton buttonStyle="primary" title={__('Try again')} onPress={onTryAgain} />
        <TextButton
          buttonStyle="secondary"
          title={__('Go back')}
          className="mt-3"
          onPress={goBack}
        />
      </View>
      <View className="flex-grow" />
    </ScrollView>
  );
}
