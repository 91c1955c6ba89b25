// Runs in the measured page.

/** The time at which the text can be read. */
window.whenShown = (text) =>
  new Promise((resolve) => {
    requestAnimationFrame(function look() {
      if (document.body.innerText.includes(text)) resolve(performance.now());
      else requestAnimationFrame(look);
    });
  });

/** Waits until the browser keeps a text under the name. */
window.whenStored = (name) =>
  new Promise((resolve) => {
    const opening = indexedDB.open('corkel');
    opening.onsuccess = function look() {
      const entries = opening.result.transaction('texts').objectStore('texts');
      const count = entries.count(`values/${name}`);
      count.onsuccess = () => (count.result ? resolve() : setTimeout(look, 200));
    };
  });

/** Counts the frames in which neither of two near points shows a card. */
window.watchBlankFrames = () => {
  window.blankFrames = 0;
  const isCard = (y) => /^(Post|One)/.test(document.elementFromPoint(195, y)?.textContent);
  requestAnimationFrame(function look() {
    if ([250, 500, 800].some((y) => !isCard(y) && !isCard(y + 20))) window.blankFrames += 1;
    requestAnimationFrame(look);
  });
};
