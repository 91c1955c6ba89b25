import { Animated } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnimatedBottomInset } from '@/core/keyboard/useAnimatedBottomInset';
import { useLayout } from '@/core/layout/useLayout';
import { useTranslation } from '@/i18n/IntlProvider';
import { QuarnelButton } from '@/ui/buttons/QuarnelButton';
import { colorPair } from '@/ui/buttons/buttonColors';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import { LoadingProgressIndicator } from '@/ui/loading/LoadingProgressIndicator';
import { AppText } from '@/ui/text/AppText';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import type { MinimizedPost } from './minimizedPosts';

type PostMinimizedTabProps = { post: MinimizedPost; onPress: () => void };

const buttonStyle = {
  backgroundColor: {
    normal: colorPair('light-ui', 'dark-raised'),
    pressed: colorPair('light-ui-200', 'dark-raised-200'),
  },
};

const radius = 16;

/** The tab for a minimized post at the edge of the board. */
export function PostMinimizedTab({ post, onPress }: PostMinimizedTabProps) {
  const { __ } = useTranslation();
  const tailwind = useTailwind();
  const bottomInsetStyle = useBottomInsetStyle();
  const { draftNumber, imageUrl, attachmentProgress } = post;
  const draftTitle = draftNumber ? __('Draft %{number}', { number: draftNumber }) : __('Untitled');
  const title = post.title ?? draftTitle;

  return (
    <Animated.View
      style={[
        tailwind('flex-shrink max-w-[188px] rounded-t-2xl overflow-hidden'),
        { boxShadow: '0 0 8px rgba(0, 0, 0, 0.3)' }, // keeps it visible on a light board
        bottomInsetStyle,
      ]}
    >
      <QuarnelButton
        buttonStyle={buttonStyle}
        accessibilityLabel={title}
        className="flex-row-natural items-center gap-x-2 min-h-10 px-4 py-1"
        onPress={onPress}
      >
        {imageUrl && <ProcessedExpoImage source={{ uri: imageUrl }} className="w-6 h-6 rounded" />}
        <AppText variant="body-sm-bold" numberOfLines={1} className="flex-shrink">
          {title}
        </AppText>
        {attachmentProgress !== undefined && (
          <LoadingProgressIndicator progress={attachmentProgress} />
        )}
      </QuarnelButton>
    </Animated.View>
  );
}

/**
 * Returns the margin that keeps the tab above the system's navigation bar in landscape. It shrinks as the keyboard
 * opens.
 */
function useBottomInsetStyle() {
  const { isLandscape } = useLayout();
  const { bottom } = useSafeAreaInsets();
  const shrinkWithKeyboard = useAnimatedBottomInset();
  if (!isLandscape || bottom === 0) return undefined;
  return {
    marginBottom: shrinkWithKeyboard(),
    borderBottomLeftRadius: shrinkWithKeyboard(radius),
    borderBottomRightRadius: shrinkWithKeyboard(radius),
  };
}
