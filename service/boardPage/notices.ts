/**
 * Shows one notice at a time: a new text replaces the current one and gets its own full five
 * seconds.
 */
let timer: ReturnType<typeof setTimeout>;

export function showNotice(text: string) {
  const notice = document.getElementById('notice')!;
  notice.textContent = text;
  notice.hidden = false;
  // Otherwise the previous notice's timer would hide the new text early.
  clearTimeout(timer);
  timer = setTimeout(() => (notice.hidden = true), 5_000);
}
