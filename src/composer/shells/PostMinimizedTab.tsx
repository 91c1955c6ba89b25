import { Animated } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useUntilCovered } from '@/core/keyboard/useUntilCovered';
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

/** A post that waits at the edge of the board. */
export function PostMinimizedTab({ post, onPress }: PostMinimizedTabProps) {
  const { __ } = useTranslation();
  const tailwind = useTailwind();
  const { title, draftNumber, imageUrl, attachmentProgress } = post;
  const draftTitle = draftNumber ? __('Draft %{number}', { number: draftNumber }) : __('Untitled');

  return (
    <Animated.View
      style={[
        tailwind('flex-shrink max-w-[188px] rounded-t-2xl overflow-hidden'),
        { boxShadow: '0 0 8px rgba(0, 0, 0, 0.3)' }, // else it is lost on a light board
        useRestingPlace(),
      ]}
    >
      <QuarnelButton
        buttonStyle={buttonStyle}
        accessibilityLabel={title ?? draftTitle}
        className="flex-row-natural items-center gap-x-2 min-h-10 px-4 py-1"
        onPress={onPress}
      >
        {imageUrl && <ProcessedExpoImage source={{ uri: imageUrl }} className="w-6 h-6 rounded" />}
        <AppText variant="body-sm-bold" numberOfLines={1} className="flex-shrink">
          {title ?? draftTitle}
        </AppText>
        {attachmentProgress !== undefined && (
          <LoadingProgressIndicator progress={attachmentProgress} />
        )}
      </QuarnelButton>
    </Animated.View>
  );
}

/** On a tablet that lies on its side nothing else keeps the tab clear of the system's bar, which the keyboard covers. */
function useRestingPlace() {
  const { isLandscape } = useLayout();
  const { bottom } = useSafeAreaInsets();
  const untilCovered = useUntilCovered();
  if (!isLandscape || bottom === 0) return undefined;
  return {
    marginBottom: untilCovered(),
    borderBottomLeftRadius: untilCovered(radius),
    borderBottomRightRadius: untilCovered(radius),
  };
}
