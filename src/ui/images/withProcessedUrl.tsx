import { useMemo, useState, type ComponentType } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { hasUri } from '@/platform/Image';
import { processedUrl } from './processedUrl';
import type { TransformOptions } from './transformOptions';

type Size = { width: number; height: number };

type PictureProps = { source?: any; onLayout?: ((event: LayoutChangeEvent) => void) | null };

/** Wraps an image component so that it requests the picture after layout, at exactly the size that it needs. */
export function withProcessedUrl<Props extends PictureProps>(Picture: ComponentType<Props>) {
  return function ProcessedPicture({
    processOptions,
    ...props
  }: Props & { processOptions?: TransformOptions }) {
    const { source, onLayout } = props;
    const [size, setSize] = useState<Size>();

    const uri =
      size && hasUri(source)
        ? processedUrl(source.uri, { ...size, crop: 'thumb', ...processOptions })
        : undefined;
    // Memoize the source, because an image component reloads its picture for every new object, even an equal one.
    const processedSource = useMemo(() => ({ uri }), [uri]);

    function getSource() {
      // Pass no source if the URL is empty, because browsers would show a frame around the missing picture.
      if (!size || source?.uri === '') return undefined;
      const isUnprocessed = !hasUri(source) || source.uri === uri;
      return isUnprocessed ? source : processedSource;
    }

    function measure(event: LayoutChangeEvent) {
      onLayout?.(event);
      const { width, height } = event.nativeEvent.layout;
      if (!width || !height || (width === size?.width && height === size.height)) return;
      setSize({ width, height });
    }
    return <Picture {...(props as unknown as Props)} source={getSource()} onLayout={measure} />;
  };
}
