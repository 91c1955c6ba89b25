import { View, type ViewStyle } from 'react-native';
import type { ExpoImageProps } from '@/platform/ExpoImage';
import { lazyView } from '../lazyView';
import { withClassName } from '../primitives';
import { withProcessedUrl } from './withProcessedUrl';

const PicturePlace = ({ testID, style, onLayout }: ExpoImageProps) => (
  <View testID={testID} style={style as ViewStyle} onLayout={onLayout} />
);

// A picture is only asked for once its place has been laid out, so the code that draws it may come after the first screen.
const DissolvingImage = lazyView(
  () => import('./DissolvingImage'),
  'DissolvingImage',
  PicturePlace,
);

/** A remote picture in the size at which it is drawn. It dissolves in as it arrives. */
export const ProcessedExpoImage = withProcessedUrl(withClassName(DissolvingImage));
