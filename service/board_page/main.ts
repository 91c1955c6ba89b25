import { openLink } from './attachments';
import { isInApp, listen, tell } from './bridge';
import { run } from './commands';
import { drawBoard } from './drawing';
import { tellNewFilters } from './filters';
import { postMenu, sectionMenu } from './menus';
import { change, meeting, onChange, page, postOf } from './page';
import { beginPost, react, savePost } from './posts';
import { follow } from './realtime';
import { say } from './notices';
import { tellSurfaceState } from './surface_state';

/** What a press does, by the name that the pressed thing carries. */
const presses: Record<string, (pressed: HTMLElement) => unknown> = {
  expand: ({ dataset }) => change({ expandedPostId: Number(dataset.post) }),
  menu({ dataset }) {
    const post = postOf(Number(dataset.post));
    if (!post) return;
    const manifest = postMenu('post_action_menu', post);
    tell('show_action_menu', { payload: { manifest } });
  },
  comments: ({ dataset }) => tell('show_comments_panel', { post: postOf(Number(dataset.post)) }),
  rate: ({ dataset }) => tell('open_post_reaction_dialog', { post_id: Number(dataset.post) }),
  react: ({ dataset }) => react(Number(dataset.post), Number(dataset.value)),
  link: (link) => openLink((link as HTMLAnchorElement).getAttribute('href')!),
  add: ({ dataset }) => beginPost({ wall_section_id: Number(dataset.section) }),
  'section-menu'({ dataset }) {
    const section = page.sections.find(({ id }) => id === Number(dataset.section));
    if (section) tell('show_alert_sheet', { manifest: sectionMenu(section) });
  },
  'save-again'({ dataset }) {
    const found = page.unsaved.find(({ attributes }) => attributes.cid === dataset.cid);
    if (found) savePost(found.attributes);
  },
  drop({ dataset: { cid } }) {
    change({ unsaved: page.unsaved.filter(({ attributes }) => attributes.cid !== cid) });
    tell('post_discarded', { cid });
  },
  reload: () => location.reload(),
};

document.addEventListener('click', async (event) => {
  const target = event.target as HTMLElement;
  const link = target.closest<HTMLElement>('a[href]');
  const pressed = target.closest<HTMLElement>('[data-do], .body a[href]');
  if (!pressed || target.closest('audio, video')) return;
  // Alone in a browser's tab, a link is a link.
  if (link && !isInApp) return;
  event.preventDefault();
  try {
    await presses[pressed.dataset.do ?? 'link']?.(pressed);
  } catch (error) {
    say((error as Error).message);
  }
});

/** The first time that a finger moves the board up, the app makes room for it. */
function tellFirstScroll() {
  let startY = 0;
  const onStart = ({ touches }: TouchEvent) => (startY = touches[0]!.clientY);
  const onEnd = ({ changedTouches }: TouchEvent) => {
    if (startY - changedTouches[0]!.clientY < 10) return;
    tell('touchend', { is_first_vertical_touch: true });
    document.removeEventListener('touchend', onEnd);
  };
  document.addEventListener('touchstart', onStart, { passive: true });
  document.addEventListener('touchend', onEnd);
}

function meetApp() {
  tell('page_ready');
  tell('native_bridge_ready');
  onChange(tellSurfaceState);
  onChange(tellNewFilters);
  tellSurfaceState();
}

listen(run);
onChange(drawBoard);
drawBoard();
follow();
tellFirstScroll();
if (meeting === 'late') setTimeout(meetApp, 3_000);
else if (meeting !== 'silent') meetApp();
