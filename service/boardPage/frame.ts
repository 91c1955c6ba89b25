import { html } from '../html';
import { renderAttachment } from './attachments';
import { sanitizeBody } from './sanitizeBody';
import type { PostOnPage } from './page';

type Start = { post: PostOnPage; part: string };

const { post, part }: Start = JSON.parse(document.getElementById('start')!.textContent!);

document.body.className = `frame ${part}`;
// The app shows this frame on its own background, so use the device's colour scheme instead of the board's.
const darkModeQuery = matchMedia('(prefers-color-scheme: dark)');
const updateColorScheme = () =>
  (document.body.dataset.scheme = darkModeQuery.matches ? 'dark' : 'light');
darkModeQuery.addEventListener('change', updateColorScheme);
updateColorScheme();
document.body.insertAdjacentHTML(
  'beforeend',
  part === 'body'
    ? html`<div id="post-body" class="body">${sanitizeBody(post.body)}</div>`.text
    : renderAttachment(post).text,
);
