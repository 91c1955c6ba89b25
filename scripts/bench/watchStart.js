// Runs in the measured page, before its own scripts. `start` tells when a finger can press the text, and how much
// script was there when the text appeared.
// eslint-disable-next-line no-unused-vars -- called by the script that is added behind this one
function watchStart(text) {
  let size;
  window.start = new Promise((resolve) => {
    requestAnimationFrame(function look() {
      const element = findShown(text);
      if (element) size ??= scriptSize();
      if (element && !element.closest('[aria-disabled="true"]')) {
        resolve({ time: performance.now(), size });
      } else requestAnimationFrame(look);
    });
  });
}

function findShown(text) {
  const path = `//body//*[text()="${text}"]`;
  const first = XPathResult.FIRST_ORDERED_NODE_TYPE;
  const element = document.evaluate(path, document, null, first).singleNodeValue;
  if (!element || document.fonts.status !== 'loaded') return undefined;
  const { x, y, width, height } = element.getBoundingClientRect();
  const touched = document.elementFromPoint(x + width / 2, y + height / 2);
  return touched?.contains(element) ? element : undefined;
}

function scriptSize() {
  const files = performance.getEntriesByType('resource');
  const scripts = files.filter(({ name }) => new URL(name).pathname.endsWith('.js'));
  return scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0) / 1000;
}
