/*
 * Shows an enlarged picture of a format on top of its container, with a progress indicator while
 * the picture loads. The URL controls visibility: setting it mounts the views with their entering
 * animations, and null removes them.
 */
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { FadeIn, FadeOut, ZoomIn, ZoomOut } from 'react-native-reanimated';
import { useLayout } from '@/core/layout/useLayout';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import { LoadingProgressIndicator } from '@/ui/loading/LoadingProgressIndicator';
import { View } from '@/ui/primitives';
import { useTailwind } from '@/ui/theme/TailwindContainer';

const TABLET_PREVIEW_MAX_WIDTH = 1512;
const TABLET_PREVIEW_MAX_HEIGHT = 982;

/**
 * The height follows from the width: 1000 points wide gives about 650 high.
 */
const tabletFrame = {
  aspectRatio: TABLET_PREVIEW_MAX_WIDTH / TABLET_PREVIEW_MAX_HEIGHT,
  maxWidth: TABLET_PREVIEW_MAX_WIDTH,
  maxHeight: TABLET_PREVIEW_MAX_HEIGHT,
};
/**
 * Taller than wide: 300 points wide gives 400 high.
 */
const phoneFrame = { aspectRatio: 0.75 };

const uncropped = { crop: 'fit' } as const;

type AnimatedCreatePreviewProps = {
  previewImageUrl: string | null;
  containerStyle?: StyleProp<ViewStyle>;
};

export function AnimatedCreatePreview({
  previewImageUrl,
  containerStyle,
}: AnimatedCreatePreviewProps) {
  const { isTablet } = useLayout();
  const tailwind = useTailwind();
  // Undefined means that nothing is loading and hides the indicator, whereas 0 shows it empty. An
  // unknown total of 0 also counts as 0, which avoids dividing by zero.
  const [progress, setProgress] = useState<number>();
  // This return must stay below the hooks, which have to run in the same order on every render.
  if (!previewImageUrl) return null;

  // Touches pass through the preview to whatever lies beneath it.
  return (
    <Animated.View
      entering={FadeIn}
      exiting={FadeOut}
      pointerEvents="none"
      style={[tailwind('absolute inset-0 justify-center'), containerStyle]}
    >
      <Animated.View
        entering={ZoomIn.springify().damping(10).mass(0.4).stiffness(140)}
        exiting={ZoomOut.duration(1000)}
      >
        <ProcessedExpoImage
          source={{ uri: previewImageUrl }}
          processOptions={uncropped}
          contentFit="contain"
          className="w-full self-center rounded-3xl"
          style={isTablet ? tabletFrame : phoneFrame}
          onLoadStart={() => setProgress(0)}
          onProgress={({ loaded, total }) => setProgress(total ? loaded / total : 0)}
          onLoadEnd={() => setProgress(undefined)}
        />
        {progress !== undefined && (
          <View className="absolute inset-0 items-center justify-center">
            <LoadingProgressIndicator progress={progress} />
          </View>
        )}
      </Animated.View>
    </Animated.View>
  );
}
