import { Image as PlainImage, type ImageProps } from 'react-native';
import { getReachableUrl } from './getReachableUrl';

/** In development builds, replaces the URL of an image with its URL on the gateway. Bundled images stay unchanged. */
export function getReachableSource<Source>(source: Source): Source {
  if (!hasUri(source)) return source;
  const uri = getReachableUrl(source.uri);
  return uri === source.uri ? source : { ...source, uri };
}

export const hasUri = (source: unknown): source is { uri: string } =>
  typeof source === 'object' && Boolean((source as { uri?: string } | null)?.uri);

export const Image = ({ source, ...props }: ImageProps) => (
  <PlainImage {...props} source={getReachableSource(source)} />
);
