/** The service's pages know their way to the app by a name of their own. Runs before anything else in a page. */
export const namePageChannel = 'window.__androidAppMsgCenter = window.ReactNativeWebView;\n';
