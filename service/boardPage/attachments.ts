import { throughGateway } from '../gatewayUrls';
import { type Html, html } from '../html';
import { sendToApp } from './bridge';
import { decode } from '../router';
import type { PostOnPage } from './page';

const kinds: [RegExp, string][] = [
  [/\.(jpe?g|png|webp|gif)$/i, 'photo'],
  [/\.(mp4|mov|webm)$/i, 'video'],
  [/\.(mp3|m4a|wav)$/i, 'audio'],
  [/\.(pdf|docx|xlsx|pptx|txt)$/i, 'document'],
];

function getContentKind(address: string): string {
  if (!URL.canParse(address)) return 'link';
  const { pathname } = new URL(address);
  return kinds.find(([ending]) => ending.test(pathname))?.[1] ?? 'link';
}

/**
 * Returns the title to show for a link: the last part of a web URL's path, or the address or number after "mailto:" or
 * "tel:".
 */
function getLinkTitle(address: string): string {
  const segment = address
    .replace(/[?#].*|^(mailto|tel):/gi, '')
    .split('/')
    .filter(Boolean)
    .at(-1);
  return decode(segment ?? address);
}

export function renderAttachment({ attachment, wish_content: content, ...post }: PostOnPage): Html {
  const props = content.attachment_props;
  if (props.question !== undefined) return renderPoll(props);
  if (!attachment) return html``;
  const source = throughGateway(attachment);
  const caption = post.attachment_caption && html`<p class="soft">${post.attachment_caption}</p>`;
  const kind = getContentKind(attachment);
  if (kind === 'photo') {
    return html`<img class="picture" src="${source}" alt="" loading="lazy" />${caption}`;
  }
  if (kind === 'video') return html`<video src="${source}" controls preload="none"></video>`;
  if (kind === 'audio') return html`<audio src="${source}" controls preload="none"></audio>`;
  const host = URL.canParse(attachment) && new URL(attachment).host;
  return html`<a class="link" href="${attachment}" data-do="link">
    <strong>${getLinkTitle(attachment)}</strong><span class="soft">${host}</span></a
  >`;
}

type Poll = Extract<PostOnPage['wish_content']['attachment_props'], { question: string }>;

function renderPoll({ question, poll_choices: choices }: Poll): Html {
  const sum = choices.reduce((total, { total_votes: votes }) => total + votes, 0);
  return html`<div class="poll">
    <strong>${question}</strong>
    ${choices.map(
      ({ choice_text: text, total_votes: votes, user_voted: isOwn }) =>
        html`<p class="${isOwn ? 'own' : ''}" style="--part: ${sum && (votes / sum) * 100}%">
          ${text} <span>${votes}</span>
        </p>`,
    )}
  </div>`;
}

/** Asks the app to open a link. Boards, documents and photos open in the app, all other links in the browser. */
export function openLink(url: string) {
  const kind = getContentKind(url);
  const isBoard = URL.canParse(url) && /^\/\w+\/\w+$/.test(new URL(url).pathname);
  const isOwn = URL.canParse(url) && new URL(url).host === location.pathname.split('/')[2];
  if (isOwn && isBoard) {
    sendToApp('open_link', { url, content_category: 'page', content_subcategory: 'corkel' });
  } else if (kind === 'document' || kind === 'photo') {
    sendToApp('open_link', { url, content_category: kind });
  } else {
    sendToApp('open_link', { url });
  }
}
