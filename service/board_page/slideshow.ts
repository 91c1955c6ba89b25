import { html } from '../html';
import { attachmentOf } from './attachments';
import { safeBody } from './body';
import { isInApp, listen, tell } from './bridge';
import { icon } from './icons';
import { page } from './page';

let place = Math.max(
  0,
  page.posts.findIndex(({ id }) => id === page.expandedPostId),
);

function draw() {
  const post = page.posts[place];
  document.getElementById('slide')!.innerHTML = post
    ? html`<h1>${post.subject}</h1>
        <div class="body">${safeBody(post.body)}</div>
        ${attachmentOf(post)}`.text
    : 'No posts here yet';
  document.getElementById('controls')!.innerHTML = html`${
      isInApp && html`<button data-do="exit">Exit</button>`
    }
    <button data-do="previous" ${place === 0 && 'disabled'}>Previous</button>
    <span>${place + 1} / ${page.posts.length}</span>
    <button data-do="next" ${place >= page.posts.length - 1 && 'disabled'}>Next</button>
    ${isInApp && html`<button data-do="share" aria-label="Share">${icon('share')}</button>`}`.text;
}

function turn(steps: number) {
  place = Math.min(Math.max(0, place + steps), page.posts.length - 1);
  draw();
}

const presses: Record<string, () => void> = {
  exit: () => tell('exit_slideshow'),
  share: () => tell('share_slideshow'),
  previous: () => turn(-1),
  next: () => turn(1),
};

document.addEventListener('click', ({ target }) =>
  presses[(target as Element).closest<HTMLElement>('[data-do]')?.dataset.do ?? '']?.(),
);
document.addEventListener('keydown', ({ key }) => {
  if (key === 'ArrowRight') turn(1);
  if (key === 'ArrowLeft') turn(-1);
});

listen((name, { safeAreaInsets: insets }) => {
  if (name !== 'set_safe_area_insets') return;
  const { top, right, bottom, left } = insets;
  document.body.style.padding = `${top}px ${right}px ${bottom}px ${left}px`;
});
draw();
tell('slideshow_mounted');
