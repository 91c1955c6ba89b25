import { html } from '../html';
import { renderAttachment } from './attachments';
import { sanitizeBody } from './sanitizeBody';
import { isInApp, listenToApp, sendToApp } from './bridge';
import { icon } from './icons';
import { page } from './page';

let index = Math.max(
  0,
  page.posts.findIndex(({ id }) => id === page.expandedPostId),
);

function render() {
  const post = page.posts[index];
  document.getElementById('slide')!.innerHTML = post
    ? html`<h1>${post.subject}</h1>
        <div class="body">${sanitizeBody(post.body)}</div>
        ${renderAttachment(post)}`.text
    : 'No posts here yet';
  document.getElementById('controls')!.innerHTML = html`${
      isInApp && html`<button data-do="exit">Exit</button>`
    }
    <button data-do="previous" ${index === 0 && 'disabled'}>Previous</button>
    <span>${index + 1} / ${page.posts.length}</span>
    <button data-do="next" ${index >= page.posts.length - 1 && 'disabled'}>Next</button>
    ${isInApp && html`<button data-do="share" aria-label="Share">${icon('share')}</button>`}`.text;
}

function move(steps: number) {
  index = Math.min(Math.max(0, index + steps), page.posts.length - 1);
  render();
}

const clickHandlers: Record<string, () => void> = {
  exit: () => sendToApp('exit_slideshow'),
  share: () => sendToApp('share_slideshow'),
  previous: () => move(-1),
  next: () => move(1),
};

document.addEventListener('click', ({ target }) =>
  clickHandlers[(target as Element).closest<HTMLElement>('[data-do]')?.dataset.do ?? '']?.(),
);
document.addEventListener('keydown', ({ key }) => {
  if (key === 'ArrowRight') move(1);
  if (key === 'ArrowLeft') move(-1);
});

listenToApp((name, { safeAreaInsets: insets }) => {
  if (name !== 'set_safe_area_insets') return;
  const { top, right, bottom, left } = insets;
  document.body.style.padding = `${top}px ${right}px ${bottom}px ${left}px`;
});
render();
sendToApp('slideshow_mounted');
