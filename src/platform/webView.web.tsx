import { useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageFrame } from './webViewFrame.web';
import { useLoads } from './webViewLoads';
import type { WebViewProps } from './webViewTypes';

/** A view that leaves is moved in the document first, and a moved frame loads its page anew. */
export const canFadeAway = false;

/** A frame: through the gateway every page shares the app's origin, so the app can script and stop it. */
export function WebView({ ref, ...props }: WebViewProps) {
  const { source, style, accessibilityLabel, testID, geolocationEnabled } = props;
  const element = useRef<HTMLIFrameElement>(null);
  const frame = useRef<PageFrame>(null);
  const loads = useLoads(props);

  useLayoutEffect(() => {
    frame.current = new PageFrame(element.current!);
  }, []);
  useImperativeHandle(ref, () => frame.current!, []);
  useLayoutEffect(() => frame.current?.update({ ...props, ...loads }));

  const page = source && ('uri' in source ? source.uri : source.html);
  // Before the screen around it asks for anything.
  useLayoutEffect(() => frame.current?.load(), [page]);

  return (
    <View style={[styles.box, style]}>
      <iframe
        ref={element}
        title={accessibilityLabel}
        data-testid={testID}
        allow={geolocationEnabled ? undefined : "geolocation 'none'"}
        // Without a layer of its own Chromium leaves what lies around it dimmed twice, until the next repaint.
        style={{ flex: 1, border: 0, willChange: 'transform' }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ box: { flex: 1, overflow: 'hidden' } });
