import type { ComponentProps } from 'react';
import { WebView } from '@/platform/webView';
import { useIsDrawn } from './useIsDrawn';

/** A web view takes long to make: whatever stands around it is on the screen before that begins. */
export const LateWebView = (props: ComponentProps<typeof WebView>) =>
  useIsDrawn() && <WebView {...props} />;
