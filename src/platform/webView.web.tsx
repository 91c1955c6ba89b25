import { useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageFrame } from './webViewFrame.web';
import { useLoadEvents } from './webViewLoads';
import type { WebViewProps } from './webViewTypes';

/** Always false, because an exit animation moves the view in the DOM, and moving an iframe reloads its page. */
export const canWebViewFadeOut = false;

/** Shows the page in an iframe. The gateway gives all pages the app's origin so that the app can control them. */
export function WebView({ ref, ...props }: WebViewProps) {
  const { source, style, accessibilityLabel, testID, geolocationEnabled } = props;
  const element = useRef<HTMLIFrameElement>(null);
  const frame = useRef<PageFrame>(null);
  const loads = useLoadEvents(props);

  useLayoutEffect(() => {
    frame.current = new PageFrame(element.current!);
  }, []);
  useImperativeHandle(ref, () => frame.current!, []);
  useLayoutEffect(() => frame.current?.update({ ...props, ...loads }));

  const page = source && ('uri' in source ? source.uri : source.html);
  // Use a layout effect so that the page's request is sent before those of the surrounding screen.
  useLayoutEffect(() => frame.current?.load(), [page]);

  return (
    <View style={[styles.box, style]}>
      <iframe
        ref={element}
        title={accessibilityLabel}
        data-testid={testID}
        allow={geolocationEnabled ? undefined : "geolocation 'none'"}
        // `willChange` creates a separate layer. Without it, Chromium dims the area around the iframe twice until the
        // next repaint.
        style={{ flex: 1, border: 0, willChange: 'transform' }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ box: { flex: 1, overflow: 'hidden' } });
