/** Ends the session of the pages. Their storage is the app's own, and stays. */
export function clearWebViewData() {
  fetch('/_web_view', { method: 'DELETE' }).catch(() => {}); // without the gateway there is no page either
}
