import Reanimated from 'react-native-reanimated';
import { Glyph } from './Icon';
import { ImGlyph } from './ImIcon';

// These components have their own file so that the app's first screen can show plain icons without loading the
// animation library.
export const ReanimatedIcon = Reanimated.createAnimatedComponent(Glyph);
export const ReanimatedImIcon = Reanimated.createAnimatedComponent(ImGlyph);
