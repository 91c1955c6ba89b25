import { StyleSheet } from 'react-native';
import { SurfaceBackground as Wallpaper } from '@/surface/chrome/SurfaceBackground';
import { Image, View } from '@/ui/primitives';

type SurfaceBackgroundProps = {
  fill: 'cover' | 'tile' | 'unknown';
  url: string;
  isBlurred: boolean;
};

/** What lies behind a board's page: its wallpaper, as one picture or as tiles. */
export const SurfaceBackground = ({ fill, url, isBlurred }: SurfaceBackgroundProps) => (
  <View className="absolute inset-0 rounded-t-2.5xl overflow-hidden">
    {fill === 'tile' ? (
      <Image
        source={{ uri: url }}
        resizeMode="repeat"
        blurRadius={isBlurred ? 10 : 0}
        style={StyleSheet.absoluteFill}
      />
    ) : (
      <Wallpaper url={url} isBlurred={isBlurred} />
    )}
  </View>
);
