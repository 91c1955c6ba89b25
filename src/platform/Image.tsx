import { Image as PlainImage, type ImageProps } from 'react-native';
import { reach } from './reach';

/** The picture at the address at which this build reaches it. Packaged pictures stay as they are. */
export function reachSource<Source>(source: Source): Source {
  if (!hasAddress(source)) return source;
  const uri = reach(source.uri);
  return uri === source.uri ? source : { ...source, uri };
}

/** Whether a picture's source is an address, not a picture of the bundle. */
export const hasAddress = (source: unknown): source is { uri: string } =>
  typeof source === 'object' && Boolean((source as { uri?: string } | null)?.uri);

export const Image = ({ source, ...props }: ImageProps) => (
  <PlainImage {...props} source={reachSource(source)} />
);
