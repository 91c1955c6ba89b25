import type { ComponentProps } from 'react';
import { WebView } from '@/platform/webView';
import { useHasRendered } from './useHasRendered';

/** A web view that is created only after the surrounding views are visible, because creating it is slow. */
export const DeferredWebView = (props: ComponentProps<typeof WebView>) =>
  useHasRendered() && <WebView {...props} />;
