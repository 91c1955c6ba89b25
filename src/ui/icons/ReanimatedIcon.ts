import Reanimated from 'react-native-reanimated';
import { Glyph } from './Icon';
import { ImGlyph } from './ImIcon';

// Apart from the plain icons, which the first screen draws before the animation library is there.
export const ReanimatedIcon = Reanimated.createAnimatedComponent(Glyph);
export const ReanimatedImIcon = Reanimated.createAnimatedComponent(ImGlyph);
