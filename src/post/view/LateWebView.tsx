import { type ComponentProps, useEffect, useState } from 'react';
import { WebView } from '@/platform/webView';

/** A web view takes long to make: whatever stands around it is on the screen before that begins. */
export function LateWebView(props: ComponentProps<typeof WebView>) {
  const [isDue, setIsDue] = useState(false);
  useEffect(() => {
    // The first of the two comes before the screen is drawn.
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => setIsDue(true));
    });
    return () => cancelAnimationFrame(frame);
  }, []);
  return isDue && <WebView {...props} />;
}
