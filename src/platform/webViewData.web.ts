/** Deletes the session cookie of the pages. Keeps their local storage, because the app uses the same one. */
export function clearWebViewData() {
  fetch('/_web_view', { method: 'DELETE' }).catch(() => {}); // without the gateway, there are no pages either
}
