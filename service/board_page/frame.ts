import { html } from '../html';
import { attachmentOf } from './attachments';
import { safeBody } from './body';
import type { PostOnPage } from './page';

type Start = { post: PostOnPage; part: string };

const { post, part }: Start = JSON.parse(document.getElementById('start')!.textContent!);

document.body.className = `frame ${part}`;
// It lies on the app's ground, not on the board's.
const darkness = matchMedia('(prefers-color-scheme: dark)');
const followDarkness = () => (document.body.dataset.scheme = darkness.matches ? 'dark' : 'light');
darkness.addEventListener('change', followDarkness);
followDarkness();
document.body.insertAdjacentHTML(
  'beforeend',
  part === 'body'
    ? html`<div id="post-body" class="body">${safeBody(post.body)}</div>`.text
    : attachmentOf(post).text,
);
