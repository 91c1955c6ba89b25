import { html } from '../html';
import { attachmentOf } from './attachments';
import { safeBody } from './body';
import type { PostOnPage } from './page';

type Start = { post: PostOnPage; part: string; scheme: string };

const { post, part, scheme }: Start = JSON.parse(document.getElementById('start')!.textContent!);

document.body.className = 'frame';
document.body.dataset.scheme = scheme;
document.body.insertAdjacentHTML(
  'beforeend',
  part === 'body'
    ? html`<div id="post-body">${safeBody(post.body)}</div>`.text
    : attachmentOf(post).text,
);
