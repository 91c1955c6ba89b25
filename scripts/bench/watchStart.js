// Runs in the measured page, before the page's own scripts. `start` resolves when the user can press the text. It
// contains the time, and the size of the scripts that were loaded when the text appeared.
// eslint-disable-next-line no-unused-vars -- called by the script that is appended to this one
function watchStart(text) {
  let size;
  window.start = new Promise((resolve) => {
    requestAnimationFrame(function check() {
      const element = findShown(text);
      if (element) size ??= scriptSize();
      if (element && !element.closest('[aria-disabled="true"]')) {
        resolve({ time: performance.now(), size });
      } else requestAnimationFrame(check);
    });
  });
}

function findShown(text) {
  const path = `//body//*[text()="${text}"]`;
  const first = XPathResult.FIRST_ORDERED_NODE_TYPE;
  const element = document.evaluate(path, document, null, first).singleNodeValue;
  if (!element || document.fonts.status !== 'loaded') return undefined;
  const { x, y, width, height } = element.getBoundingClientRect();
  const topmost = document.elementFromPoint(x + width / 2, y + height / 2);
  return topmost?.contains(element) ? element : undefined;
}

function scriptSize() {
  const files = performance.getEntriesByType('resource');
  const scripts = files.filter(({ name }) => new URL(name).pathname.endsWith('.js'));
  return scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0) / 1000;
}
