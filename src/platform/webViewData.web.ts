/** Deletes only the session cookie, because the pages share their local storage with the app. */
export function clearWebViewData() {
  fetch('/_web_view', { method: 'DELETE' }).catch(() => {}); // without the gateway, there are no pages either
}
