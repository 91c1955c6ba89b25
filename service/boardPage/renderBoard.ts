import { throughGateway } from '../gatewayUrls';
import { type Html, html } from '../html';
import { isInApp } from './bridge';
import { renderCard, renderUnsavedCard } from './cards';
import { getMatchingPosts, isSearching } from './filters';
import { icon } from './icons';
import { mapPictures, page, type PostOnPage, type SectionOnPage, getPreviewedBoard } from './page';

const renderedElements = new Map<string, { text: string; element: HTMLElement }>();

/**
 * Returns an element with this markup. Reuses the existing one if its markup is unchanged so that images don't reload
 * and lists keep their scroll position.
 */
function getElement(key: string, { text }: Html): HTMLElement {
  const existing = renderedElements.get(key);
  if (existing?.text === text) return existing.element;
  const template = document.createElement('template');
  template.innerHTML = text.trim();
  const element = template.content.firstElementChild as HTMLElement;
  renderedElements.set(key, { text, element });
  return element;
}

function setChildren(parent: Element, children: Element[]) {
  const isSame = children.every((child, index) => parent.children[index] === child);
  if (!isSame || parent.children.length !== children.length) parent.replaceChildren(...children);
}

const formatsWithSections = ['stream', 'grid', 'matrix', 'shelf'];

function renderSectionHeader(section: SectionOnPage): Html {
  return html`<header>
    <h2>${section.title}</h2>
    ${
      page.canIWrite &&
      html`<button data-do="add" data-section="${section.id}" aria-label="Add post">
        ${icon('plus')}
      </button>`
    }
    ${
      page.canIEdit &&
      html`<button data-do="section-menu" data-section="${section.id}" aria-label="Section actions">
        ${icon('more')}
      </button>`
    }
  </header>`;
}

/**
 * The realtime channel can deliver a post before the request that saves it has completed. Hide the post until then,
 * because the page still shows its unsaved copy.
 */
const isUnsaved = ({ cid, id }: PostOnPage) =>
  page.unsaved.some(({ attributes }) => attributes.cid === cid || attributes.id === id);

function renderGroup(section?: SectionOnPage): HTMLElement {
  const isInSection = (post: { wall_section_id?: number | null }) =>
    !section || (post.wall_section_id ?? page.sections[0]?.id) === section.id;
  const group = getElement(
    `section ${section?.id}`,
    html`<section>
      ${section && renderSectionHeader(section)}
      <div class="posts"></div>
    </section>`,
  );
  setChildren(group.querySelector('.posts')!, [
    ...page.unsaved
      .filter(({ attributes }) => isInSection(attributes))
      .map(({ attributes, problem }) =>
        getElement(`unsaved ${attributes.cid}`, renderUnsavedCard(attributes, problem)),
      ),
    ...getMatchingPosts()
      .filter((post) => isInSection(post) && !isUnsaved(post))
      .map((post) => getElement(`post ${post.id}`, renderCard(post))),
  ]);
  return group;
}

/** Renders the board, but replaces only the elements that have changed. */
export function renderBoard() {
  const {
    title,
    description,
    viz,
    color_scheme: scheme,
    background,
    ...board
  } = getPreviewedBoard();
  const hasSections =
    formatsWithSections.includes(viz) &&
    board.wish_arrangement.group_by === 'section' &&
    page.sections[0];
  document.title = title;
  Object.assign(document.body.dataset, {
    viz,
    scheme,
    ground: background.luminance_name,
    font: board.font_id,
    size: board.post_size,
  });
  document.body.style.setProperty('--below', `${page.bottomPadding}px`);

  const head = document.getElementById('head')!;
  // Inside the app, the app's own header shows the title and description, so this heading is only for screen readers.
  head.innerHTML = html`<h1>${title}</h1>
    ${!isInApp && html`<p>${description}</p>`}`.text;
  head.classList.toggle('unseen', isInApp);
  if (!isInApp) {
    document.body.style.background = `${background.dominant_color_as_rgb} url("${throughGateway(
      background.url,
    )}") ${background.fill === 'tile' ? '' : 'center / cover no-repeat'} fixed`;
  }

  const groups = hasSections ? page.sections.map(renderGroup) : [renderGroup()];
  const main = document.getElementById('board')!;
  const map = viz === 'map' && mapPictures[board.theme_id];
  main.style.backgroundImage = map ? `url("${throughGateway(map)}")` : '';
  setChildren(main, groups);
  document.getElementById('empty')!.hidden =
    isSearching() || getMatchingPosts().length + page.unsaved.length > 0;
  document.getElementById('offline')!.hidden = !page.isOffline;
}
