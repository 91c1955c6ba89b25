let timer: ReturnType<typeof setTimeout>;

/** One sentence at the top of the page, for as long as it takes to read. */
export function say(text: string) {
  const notice = document.getElementById('notice')!;
  notice.textContent = text;
  notice.hidden = false;
  clearTimeout(timer);
  timer = setTimeout(() => (notice.hidden = true), 5_000);
}
