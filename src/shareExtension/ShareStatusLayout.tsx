import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Image, ScrollView, View } from '@/ui/primitives';
import shareBanner from '../../assets/images/share_banner.png';

export function ShareStatusLayout({ children }: { children: ReactNode }) {
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const half = (height - top - bottom) / 2;

  return (
    <ScrollView className="flex-1" contentContainerClassName="flex-grow">
      <View
        className="flex-grow items-center justify-end gap-3 px-6 pt-6"
        style={{ minHeight: half }}
      >
        {children}
      </View>
      <View className="justify-end" style={{ height: half }}>
        <Image
          aria-hidden
          source={shareBanner}
          resizeMode="cover"
          className="w-full"
          style={{ height: half / 2 }}
        />
      </View>
    </ScrollView>
  );
}
