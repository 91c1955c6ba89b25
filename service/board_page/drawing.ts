import { throughGateway } from '../addresses';
import { type Html, html } from '../html';
import { isInApp } from './bridge';
import { cardOf, unsavedCardOf } from './cards';
import { foundPosts, isSearching } from './filters';
import { icon } from './icons';
import { mapPictures, page, type PostOnPage, type SectionOnPage, shownBoard } from './page';

const drawn = new Map<string, { text: string; element: HTMLElement }>();

/** The same element as long as its markup is the same, so that pictures and places in lists stay. */
function draw(key: string, { text }: Html): HTMLElement {
  const known = drawn.get(key);
  if (known?.text === text) return known.element;
  const template = document.createElement('template');
  template.innerHTML = text.trim();
  const element = template.content.firstElementChild as HTMLElement;
  drawn.set(key, { text, element });
  return element;
}

function fill(parent: Element, children: Element[]) {
  const isSame = children.every((child, index) => parent.children[index] === child);
  if (!isSame || parent.children.length !== children.length) parent.replaceChildren(...children);
}

const sectionable = ['stream', 'grid', 'matrix', 'shelf'];

function sectionHead(section: SectionOnPage): Html {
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

/** Its changes stand in its place, also when the channel brings it before the service has answered. */
const isUnsaved = ({ cid, id }: PostOnPage) =>
  page.unsaved.some(({ attributes }) => attributes.cid === cid || attributes.id === id);

function drawGroup(section?: SectionOnPage): HTMLElement {
  const isHere = (post: { wall_section_id?: number | null }) =>
    !section || (post.wall_section_id ?? page.sections[0]?.id) === section.id;
  const group = draw(
    `section ${section?.id}`,
    html`<section>
      ${section && sectionHead(section)}
      <div class="posts"></div>
    </section>`,
  );
  fill(group.querySelector('.posts')!, [
    ...page.unsaved
      .filter(({ attributes }) => isHere(attributes))
      .map(({ attributes, problem }) =>
        draw(`unsaved ${attributes.cid}`, unsavedCardOf(attributes, problem)),
      ),
    ...foundPosts()
      .filter((post) => isHere(post) && !isUnsaved(post))
      .map((post) => draw(`post ${post.id}`, cardOf(post))),
  ]);
  return group;
}

/** Draws what has changed. */
export function drawBoard() {
  const { title, description, viz, color_scheme: scheme, background, ...board } = shownBoard();
  const hasSections =
    sectionable.includes(viz) && board.wish_arrangement.group_by === 'section' && page.sections[0];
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
  // In the app both stand in the frame around the page; here they are for readers that listen.
  head.innerHTML = html`<h1>${title}</h1>
    ${!isInApp && html`<p>${description}</p>`}`.text;
  head.classList.toggle('unseen', isInApp);
  if (!isInApp) {
    document.body.style.background = `${background.dominant_color_as_rgb} url("${throughGateway(
      background.url,
    )}") ${background.fill === 'tile' ? '' : 'center / cover no-repeat'} fixed`;
  }

  const groups = hasSections ? page.sections.map(drawGroup) : [drawGroup()];
  const main = document.getElementById('board')!;
  const map = viz === 'map' && mapPictures[board.theme_id];
  main.style.backgroundImage = map ? `url("${throughGateway(map)}")` : '';
  fill(main, groups);
  document.getElementById('empty')!.hidden =
    isSearching() || foundPosts().length + page.unsaved.length > 0;
  document.getElementById('offline')!.hidden = !page.isOffline;
}
