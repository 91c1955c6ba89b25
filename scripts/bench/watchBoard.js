// These functions run in the measured page.

/** Resolves with the time at which the text becomes visible. */
window.whenShown = (text) =>
  new Promise((resolve) => {
    requestAnimationFrame(function check() {
      if (document.body.innerText.includes(text)) resolve(performance.now());
      else requestAnimationFrame(check);
    });
  });

/** Waits until a text is stored under this name. */
window.whenStored = (name) =>
  new Promise((resolve) => {
    const opening = indexedDB.open('corkel');
    opening.onsuccess = function check() {
      const entries = opening.result.transaction('texts').objectStore('texts');
      const count = entries.count(`values/${name}`);
      count.onsuccess = () => (count.result ? resolve() : setTimeout(check, 200));
    };
  });

/** Counts the frames in which part of the board is blank: neither of two nearby points shows a card. */
window.watchBlankFrames = () => {
  window.blankFrames = 0;
  const isCard = (y) => /^(Post|One)/.test(document.elementFromPoint(195, y)?.textContent);
  requestAnimationFrame(function check() {
    if ([250, 500, 800].some((y) => !isCard(y) && !isCard(y + 20))) window.blankFrames += 1;
    requestAnimationFrame(check);
  });
};
