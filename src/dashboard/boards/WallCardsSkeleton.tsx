import type { StyleProp, ViewStyle } from 'react-native';
import { FadeIn, FadeOut } from 'react-native-reanimated';
import { SkeletonContainer } from '@/ui/loading/Skeleton';
import { GallerySkeleton } from '@/ui/lists/skeletons';
import { View } from '@/ui/primitives';
import { gridGap } from './gridLayout';

type WallCardsSkeletonProps = {
  rowCount: number;
  columnCount: number;
  itemWidth: number;
  rowStyle: StyleProp<ViewStyle>;
};

export const WallCardsSkeleton = ({
  rowCount,
  columnCount,
  itemWidth,
  rowStyle,
}: WallCardsSkeletonProps) => (
  <SkeletonContainer entering={FadeIn} exiting={FadeOut} style={{ gap: gridGap }}>
    {(progress) =>
      Array.from({ length: rowCount }, (_, row) => (
        <View key={row} style={rowStyle}>
          {Array.from({ length: columnCount }, (_, column) => (
            <View key={column}>
              <GallerySkeleton progress={progress} width={itemWidth} />
            </View>
          ))}
        </View>
      ))
    }
  </SkeletonContainer>
);
