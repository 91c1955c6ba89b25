/** Deletes only the session cookie. The pages share their local storage with the app, which still needs it. */
export function clearWebViewData() {
  fetch('/_web_view', { method: 'DELETE' }).catch(() => {}); // fails without the gateway, which all pages need
}
