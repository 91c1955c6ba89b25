import type { ReactNode } from 'react';
import { ImageBackground, type StyleProp, type ViewStyle } from 'react-native';
import darkDots from '../../assets/images/satchelon_auth_dark.png';
import lightDots from '../../assets/images/satchelon_auth_light.png';
import { useTailwind } from './theme/TailwindContainer';
import { useThemeMatcher } from './theme/useTheme';

type DottedBackgroundProps = { style?: StyleProp<ViewStyle>; children?: ReactNode };

export const DottedBackground = ({ style, children }: DottedBackgroundProps) => (
  <ImageBackground
    source={useThemeMatcher().matchTheme(lightDots, darkDots)}
    resizeMode="repeat"
    style={[useTailwind()('flex-auto h-full w-full'), style]}
  >
    {children}
  </ImageBackground>
);
