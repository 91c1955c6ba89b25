/**
 * Runs in the page of the announcements after each load: takes its own header away, since the app draws one, and lets
 * it tell when its search opens and closes.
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

/** Darkens the page in the dark scheme, or gives it its own colours again. One that is dark by itself stays as it is. */
export const schemeScript = (isDark: boolean) => `(function () {
  var ground = getComputedStyle(document.body).backgroundColor.match(/[\\d.]+/g).map(Number);
  var isLight = ground[3] === 0 || ground[0] + ground[1] + ground[2] > 382;
  document.documentElement.classList.toggle('dark-corkel', ${isDark} && isLight);
})(); true;`;

export const showSearchScript = 'window.BeamerEmbed?.showSearch?.(); true;';
export const clearSearchScript = 'window.clearSearch?.(); true;';

/** Whether a message of the page says that its search is open now; nothing when it says something else. */
export function searchStateOf(message: string): boolean | undefined {
  try {
    const { event } = JSON.parse(message) ?? {};
    return { showSearch: true, clearSearch: false }[event as string];
  } catch {
    return undefined; // no message for the app
  }
}

export const isYouTubeLink = (url: string): boolean => {
  if (!URL.canParse(url)) return false;
  const { hostname } = new URL(url);
  return /(^|\.)(youtube\.com|youtube-nocookie\.com|youtu\.be)$/.test(hostname);
};
