import { requireOptionalNativeModule } from 'expo-modules-core';

type WebViewData = { clear: () => Promise<void> };

const webViewData = requireOptionalNativeModule<WebViewData>('WebViewData');

/** Deletes the cookies, cache and storage of all web views. */
export function clearWebViewData() {
  webViewData?.clear().catch(() => {}); // fails if the device has no web views, and then there is nothing to delete
}
