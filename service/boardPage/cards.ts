import { throughGateway } from '../gatewayUrls';
import { type Html, html } from '../html';
import { renderAttachment } from './attachments';
import { sanitizeBody } from './sanitizeBody';
import { icon } from './icons';
import { page, type PostAttributes, type PostOnPage, getPreviewedBoard } from './page';

const button = (action: string, post: PostOnPage, label: string, content: Html, value = 0) =>
  html`<button
    data-do="${action}"
    data-post="${post.id}"
    data-value="${value}"
    aria-label="${label}"
  >
    ${content}
  </button>`;

function renderReactions(post: PostOnPage): Html {
  const { is_reactable: isReactable, reaction_data: data } = getPreviewedBoard();
  const type = isReactable ? data?.type : undefined;
  const reactions = page.reactions.filter(
    (one) => one.wish_id === post.id && one.reaction_type === type,
  );
  const own = reactions.find(({ user_id: id }) => id === page.userId)?.value;
  const count = (value: number) => reactions.filter((one) => one.value === value).length || '';
  const sum = reactions.reduce((total, { value }) => total + value, 0);
  const mean = reactions.length > 0 ? Math.round((sum / reactions.length) * 10) / 10 : '';

  if (type === 'like') {
    return button(
      'react',
      post,
      own ? 'Unlike' : 'Like',
      html`${icon(own ? 'heartFilled' : 'heart')} ${count(1)}`,
      1,
    );
  }
  if (type === 'vote') {
    return html`${button('react', post, 'Vote up', html`${icon(own === 1 ? 'upFilled' : 'up')} ${count(1)}`, 1)}
    ${button('react', post, 'Vote down', html`${icon(own === -1 ? 'downFilled' : 'down')} ${count(-1)}`, -1)}`;
  }
  if (type === 'star') {
    return button('rate', post, 'Stars', html`${icon(own ? 'starFilled' : 'star')} ${mean}`);
  }
  if (type === 'grade') return button('rate', post, 'Grade', html`${icon('grade')} ${mean}`);
  return html``;
}

const renderStatus = ({ is_waiting: isWaiting, published }: PostOnPage) =>
  isWaiting && html`<p class="badge">${published ? 'Scheduled' : 'Waiting for approval'}</p>`;

export function renderCard(post: PostOnPage): Html {
  const { subject, body, color, location_name: place, left, top, width } = post;
  const position = `left: ${left}px; top: ${top}px; width: ${width}px`;
  const comments = post.comments.length;
  const wall = getPreviewedBoard();
  return html`<article
    data-do="expand"
    data-post="${post.id}"
    data-color="${color}"
    style="${wall.viz === 'free' && position}"
  >
    <header>
      ${
        wall.show_author &&
        html`<img src="${throughGateway(post.author_avatar_url)}" alt="" />
          <span>${post.author_display_name}</span>`
      }
      ${button('menu', post, 'Post actions', icon('more'))}
    </header>
    ${renderStatus(post)}
    <h3><a href="${post.permalink}" data-do="expand" data-post="${post.id}">${subject}</a></h3>
    <div class="body">${sanitizeBody(body)}</div>
    ${renderAttachment(post)} ${place && html`<p class="soft place">${icon('place')} ${place}</p>`}
    <footer>
      ${renderReactions(post)}
      ${
        wall.is_commentable &&
        button('comments', post, 'Comments', html`${icon('comment')} ${comments || ''}`)
      }
    </footer>
  </article>`;
}

export const renderUnsavedCard = ({ cid, subject, color }: PostAttributes, problem?: string) =>
  html`<article class="unsaved" data-color="${color}">
    <h3>${subject || 'Your post'}</h3>
    <p class="soft" role="status">${problem ? `Not saved: ${problem}` : 'Saving …'}</p>
    ${
      problem &&
      html`<footer>
        <button data-do="save-again" data-cid="${cid}">Try again</button>
        <button data-do="drop" data-cid="${cid}">Discard</button>
      </footer>`
    }
  </article>`;
