import { useMemo, useState, type ComponentType } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { hasAddress } from '@/platform/Image';
import { processedUrl } from './processedUrl';
import type { TransformOptions } from './transformOptions';

type Size = { width: number; height: number };

type PictureProps = { source?: any; onLayout?: ((event: LayoutChangeEvent) => void) | null };

/** An image view that waits for its layout and then loads its picture in exactly that size. */
export function withProcessedUrl<Props extends PictureProps>(Picture: ComponentType<Props>) {
  return function ProcessedPicture({
    processOptions,
    ...props
  }: Props & { processOptions?: TransformOptions }) {
    const { source, onLayout } = props;
    const [size, setSize] = useState<Size>();

    const uri =
      size && hasAddress(source)
        ? processedUrl(source.uri, { ...size, crop: 'thumb', ...processOptions })
        : undefined;
    // An image view given another record, even an equal one, looks at its picture again.
    const processedSource = useMemo(() => ({ uri }), [uri]);

    function sourceToShow() {
      // A browser draws a frame around a picture without an address.
      if (!size || source?.uri === '') return undefined;
      const isPackaged = !hasAddress(source) || source.uri === uri;
      return isPackaged ? source : processedSource;
    }

    function measure(event: LayoutChangeEvent) {
      onLayout?.(event);
      const { width, height } = event.nativeEvent.layout;
      if (!width || !height || (width === size?.width && height === size.height)) return;
      setSize({ width, height });
    }
    return <Picture {...(props as unknown as Props)} source={sourceToShow()} onLayout={measure} />;
  };
}
