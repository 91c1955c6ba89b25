import { type ComponentProps, type Ref, useImperativeHandle, useState } from 'react';
import Animated from 'react-native-reanimated';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { canWebViewFadeOut } from '@/platform/webView';
import { useShowGenericErrorAlert } from '@/ui/dialogs/useShowGenericErrorAlert';
import { DoubleTapGuard, useDoubleTapGuard } from '@/ui/dialogs/doubleTapGuard';
import { FocusAwareNavigationBar } from '@/ui/headers/FocusAwareNavigationBar';
import { FocusAwareStatusBar } from '@/ui/headers/FocusAwareStatusBar';
import { useAnimatedLayout } from '@/ui/motion/useAnimatedLayout';
import { createNotificationModule } from '@/ui/notifications/createNotificationModule';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { WishMenuModal } from '../menu/WishMenuModal';
import type { ReactionTap } from '../presenter/expandedPost';
import { PostReactions } from '../reactions/PostReactions';
import { ReportPanel } from '../report/ReportPanel';
import { SlideshowPanel } from '../slideshow/SlideshowPanel';
import { ExpandedPostAlert, ExpandedPostAlertDialogContainer } from './ExpandedPostAlert';
import { ExpandedPostModalContent } from './ExpandedPostModalContent';

const { NotificationModule, NotificationContainer } = createNotificationModule();

/** Shows notifications and alerts on top of the expanded post, if there is one. */
const handle = {
  showNotification: NotificationModule.show,
  showAlert: ExpandedPostAlert.showAlert,
};
export type ExpandedPostHandle = typeof handle;

type PostLayerProps = Omit<
  ComponentProps<typeof ExpandedPostModalContent>,
  'onUpdateCurrentPostReaction'
> & {
  onUpdateCurrentPostReaction: (tap: ReactionTap) => Promise<void>;
  wishMenuProps: ComponentProps<typeof WishMenuModal>;
  slideshowPanelProps: ComponentProps<typeof SlideshowPanel>;
  reportPanelProps: ComponentProps<typeof ReportPanel>;
};

export function ExpandedPostModalContainer({
  ref,
  visible,
  ...layer
}: PostLayerProps & { ref?: Ref<ExpandedPostHandle>; visible: boolean }) {
  useImperativeHandle(ref, () => handle, []);
  return visible && <PostLayer {...layer} />;
}

function PostLayer({
  onUpdateCurrentPostReaction,
  wishMenuProps,
  slideshowPanelProps,
  reportPanelProps,
  ...content
}: PostLayerProps) {
  const tailwind = useTailwind();
  const { FadeInUp, FadeOutUp } = useAnimatedLayout();
  const showGenericErrorAlert = useShowGenericErrorAlert(ExpandedPostAlert);
  const [reactingPostId, setReactingPostId] = useState<number | null>(null);
  // If the next post appears only after the user has opened this window, close it. Otherwise, the user would react to
  // the previous post.
  if (reactingPostId !== null && reactingPostId !== content.currentPost?.id) {
    setReactingPostId(null);
  }
  useDoubleTapGuard();

  async function react(tap: ReactionTap) {
    if (tap.type === 'star' || tap.type === 'grade') {
      return setReactingPostId(content.currentPost?.id ?? null);
    }
    try {
      await onUpdateCurrentPostReaction(tap);
    } catch (failure) {
      showGenericErrorAlert(undefined, failure);
    }
  }

  return (
    <Animated.View
      entering={FadeInUp}
      exiting={canWebViewFadeOut ? FadeOutUp : undefined}
      style={tailwind('absolute inset-0 bg-light-ui-200 dark:bg-dark-ui-200')}
    >
      <FocusAwareStatusBar />
      <FocusAwareNavigationBar />
      <SafeAreaProvider>
        <ExpandedPostModalContent {...content} onUpdateCurrentPostReaction={react} />
        <PostReactions
          visible={reactingPostId !== null}
          reactingPostId={reactingPostId}
          onRequestClose={() => setReactingPostId(null)}
        />
      </SafeAreaProvider>
      <DoubleTapGuard />
      <WishMenuModal {...wishMenuProps} />
      <SlideshowPanel {...slideshowPanelProps} />
      <ReportPanel {...reportPanelProps} />
      <ExpandedPostAlertDialogContainer />
      <NotificationContainer />
    </Animated.View>
  );
}
