/*
 * Starts the board page and ties its parts together. Clicks go through one listener to a handler
 * that changes `page`, calls the service or sends a message to the app. Every `updatePage` call
 * then runs the listeners registered here, in order: `renderBoard` comes first, so the page is
 * redrawn before the surface and filter states are sent. `runCommand` is registered before
 * `page_ready` goes out, so it can receive whatever the app sends in reply.
 */
import { openLink } from './attachments';
import { isInApp, listenToApp, sendToApp } from './bridge';
import { runCommand } from './commands';
import { renderBoard } from './renderBoard';
import { sendFiltersIfChanged } from './filters';
import { postMenu, sectionMenu } from './menus';
import { updatePage, firstContact, onChange, page, findPost } from './page';
import { openNewPost, toggleReaction, savePost } from './posts';
import { connectToRealtimeChannel } from './realtime';
import { showNotice } from './notices';
import { sendSurfaceStateIfChanged } from './surfaceState';

/** The click handlers for the page's elements, by `data-do` attribute. */
const clickHandlers: Record<string, (pressed: HTMLElement) => unknown> = {
  expand: ({ dataset }) => updatePage({ expandedPostId: Number(dataset.post) }),
  menu({ dataset }) {
    const post = findPost(Number(dataset.post));
    if (!post) return;
    const manifest = postMenu('post_action_menu', post);
    sendToApp('show_action_menu', { payload: { manifest } });
  },
  comments: ({ dataset }) =>
    sendToApp('show_comments_panel', { post: findPost(Number(dataset.post)) }),
  rate: ({ dataset }) => sendToApp('open_post_reaction_dialog', { post_id: Number(dataset.post) }),
  react: ({ dataset }) => toggleReaction(Number(dataset.post), Number(dataset.value)),
  // Reads the attribute as written, because the `href` property would return it resolved against
  // the page's address.
  link: (link) => openLink((link as HTMLAnchorElement).getAttribute('href')!),
  add: ({ dataset }) => openNewPost({ wall_section_id: Number(dataset.section) }),
  'section-menu'({ dataset }) {
    const section = page.sections.find(({ id }) => id === Number(dataset.section));
    if (section) sendToApp('show_alert_sheet', { manifest: sectionMenu(section) });
  },
  'save-again'({ dataset }) {
    // The retry keeps the `cid`, so `savePost` replaces the failed entry instead of adding a
    // second one. If the post was created but a later step failed, its remembered ID turns the
    // retry into a PUT.
    const found = page.unsaved.find(({ attributes }) => attributes.cid === dataset.cid);
    if (found) savePost(found.attributes);
  },
  drop({ dataset: { cid } }) {
    updatePage({ unsaved: page.unsaved.filter(({ attributes }) => attributes.cid !== cid) });
    sendToApp('post_discarded', { cid });
  },
  reload: () => location.reload(),
};

document.addEventListener('click', async (event) => {
  const target = event.target as HTMLElement;
  const link = target.closest<HTMLElement>('a[href]');
  // `closest` picks the innermost match, so a button inside a larger clickable element acts alone.
  // Links without `data-do` fall back to the `link` handler below.
  const pressed = target.closest<HTMLElement>('[data-do], .body a[href]');
  if (!pressed || target.closest('audio, video')) return;
  // In a normal browser tab, let the browser follow the link.
  if (link && !isInApp) return;
  event.preventDefault();
  try {
    // Awaiting inside the `try` catches rejected promises as well as direct throws, so a failed
    // request in `toggleReaction` also ends in a notice.
    await clickHandlers[pressed.dataset.do ?? 'link']?.(pressed);
  } catch (error) {
    showNotice((error as Error).message);
  }
});

/** Notifies the app when the user first scrolls down so that it can collapse its header. */
function reportFirstScroll() {
  let startY = 0;
  const onStart = ({ touches }: TouchEvent) => (startY = touches[0]!.clientY);
  const onEnd = ({ changedTouches }: TouchEvent) => {
    // Scrolling down means moving the finger up, which lowers `clientY`: from 300 to 285 gives 15
    // and is reported, while 300 to 295 gives 5 and is ignored. The listener stays until a swipe
    // qualifies, then removes itself so that the message is sent once.
    if (startY - changedTouches[0]!.clientY < 10) return;
    sendToApp('touchend', { is_first_vertical_touch: true });
    document.removeEventListener('touchend', onEnd);
  };
  document.addEventListener('touchstart', onStart, { passive: true });
  document.addEventListener('touchend', onEnd);
}

function connectToApp() {
  sendToApp('page_ready');
  sendToApp('native_bridge_ready');
  onChange(sendSurfaceStateIfChanged);
  onChange(sendFiltersIfChanged);
  // Listeners run only on later changes, so the first surface state has to be sent here.
  sendSurfaceStateIfChanged();
}

listenToApp(runCommand);
onChange(renderBoard);
renderBoard();
connectToRealtimeChannel();
reportFirstScroll();
// With `silent`, the page neither announces itself nor registers the two state listeners, but it
// still renders and listens for commands.
if (firstContact === 'late') setTimeout(connectToApp, 3_000);
else if (firstContact !== 'silent') connectToApp();
