import { FadeIn, FadeOut, type SharedValue } from 'react-native-reanimated';
import { Skeleton, SkeletonContainer } from '@/ui/loading/Skeleton';
import { View } from '@/ui/primitives';
import { useTailwind } from '@/ui/theme/TailwindContainer';

const rowHeight = 64;

export const WallRowsSkeleton = ({ height }: { height: number }) => (
  <SkeletonContainer entering={FadeIn} exiting={FadeOut}>
    {(progress) =>
      Array.from({ length: Math.ceil(height / rowHeight) }, (_, index) => (
        <WallRowSkeleton key={index} progress={progress} />
      ))
    }
  </SkeletonContainer>
);

function WallRowSkeleton({ progress }: { progress: SharedValue<number> }) {
  const tailwind = useTailwind();
  return (
    <View className="flex-row-natural items-center my-1 p-2">
      <Skeleton progress={progress} style={tailwind('w-10 h-10 rounded-lg rounded-be-[18px]')} />
      <View className="ms-4 flex-1 items-start">
        <Skeleton progress={progress} style={tailwind('h-4 w-2/3 rounded-lg')} />
        <Skeleton progress={progress} style={tailwind('mt-2 h-3 w-1/3 rounded-lg')} />
      </View>
    </View>
  );
}
