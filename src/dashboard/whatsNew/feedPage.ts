/**
 * This script runs in the announcements page after each load. It hides the page's own header, because the app renders
 * one, and makes the page report when its search opens and closes.
 */
export const feedScript = `(function () {
  var style = document.createElement('style');
  style.textContent =
    '.header { display: none !important } .container, #newsContainerDiv { height: 100vh !important }' +
    '.dark-corkel { background: #fff; filter: invert(1) hue-rotate(180deg) }' +
    '.dark-corkel :is(img, video, iframe) { filter: invert(1) hue-rotate(180deg) }';
  document.head.appendChild(style);

  function announced(event, operation) {
    return function () {
      window.ReactNativeWebView.postMessage(JSON.stringify({ event: event }));
      return operation && operation.apply(this, arguments);
    };
  }
  window.BeamerEmbed = window.BeamerEmbed || {};
  window.BeamerEmbed.showSearch = announced('showSearch', window.BeamerEmbed.showSearch);
  window.clearSearch = announced('clearSearch', window.clearSearch);
})(); true;`;

/**
 * Returns a script that darkens the page in dark mode, and restores its colours in light mode. It doesn't change a page
 * that is already dark.
 */
export const getColorSchemeScript = (isDark: boolean) => `(function () {
  var ground = getComputedStyle(document.body).backgroundColor.match(/[\\d.]+/g).map(Number);
  var isLight = ground[3] === 0 || ground[0] + ground[1] + ground[2] > 382;
  document.documentElement.classList.toggle('dark-corkel', ${isDark} && isLight);
})(); true;`;

export const showSearchScript = 'window.BeamerEmbed?.showSearch?.(); true;';
export const clearSearchScript = 'window.clearSearch?.(); true;';

/** Returns whether the page's search is open, or undefined if the message is about something else. */
export function parseIsSearchOpen(message: string): boolean | undefined {
  try {
    const { event } = JSON.parse(message) ?? {};
    if (event === 'showSearch') return true;
    if (event === 'clearSearch') return false;
  } catch {
    // not a message for the app
  }
  return undefined;
}

export const isYouTubeLink = (url: string): boolean => {
  if (!URL.canParse(url)) return false;
  const { hostname } = new URL(url);
  return /(^|\.)(youtube\.com|youtube-nocookie\.com|youtu\.be)$/.test(hostname);
};
