import { requireOptionalNativeModule } from 'expo-modules-core';

type WebViewData = { clear: () => Promise<void> };

const webViewData = requireOptionalNativeModule<WebViewData>('WebViewData');

/** Makes all web views forget their cookies and their cache. */
export function clearWebViewData() {
  webViewData?.clear().catch(() => {}); // a device without web views has no pages either
}
