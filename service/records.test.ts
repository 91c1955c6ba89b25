/*
 * Builds the records that the service sends from seeded data and passes them through the app's own
 * parsers. Each table row pairs a label with a function, so the records are built only when that
 * case runs. The starting state is checked twice per board: for the first user and for no user.
 */
import { DashboardWall } from '@/records/DashboardWall';
import { User } from '@/records/User';
import { Wall } from '@/records/Wall';
import { WallSection } from '@/records/WallSection';
import { Wish } from '@/records/Wish';
import { WishDraft } from '@/surface/drafts/WishDraft';
import { SurfaceState } from '@/surface/state/SurfaceState';
import { createData } from './data/data';
import { boardRecord, dashboardBoardRecord } from './records/boards';
import { sessionRecord } from './records/users';
import { postRecord, sectionRecord } from './records/posts';
import { draftRecord, getStartingState } from './records/surface';

const data = createData();
const [ada] = data.users;

// The app rejects the whole reply if a single field is invalid.
it.each<[string, () => unknown[]]>([
  ['user', () => data.users.map((one) => User.parse(sessionRecord(data, one)))],
  ['board', () => data.boards.map((one) => Wall.parse(boardRecord(data, one)))],
  [
    'board in a list',
    () =>
      data.boards.map((one) => {
        // A list entry carries its id as a string beside `attributes`, while the parser gets one
        // flat object: id "12" becomes 12 next to the attributes.
        const { id, attributes } = dashboardBoardRecord(data, one, ada!);
        return DashboardWall.parse({ id: Number(id), ...attributes });
      }),
  ],
  ['section', () => data.sections.map((one) => WallSection.parse(sectionRecord(one)))],
  ['post', () => data.posts.map((one) => Wish.parse(postRecord(data, one)))],
  ['draft', () => data.drafts.map((one) => WishDraft.parse(draftRecord(one)))],
  [
    'initial state of a board',
    () =>
      data.boards.flatMap((board) =>
        [ada, undefined].map((one) => SurfaceState.parse(getStartingState(data, board, one))),
      ),
  ],
])('the app can parse every seeded %s', (_, parseAll) => {
  // An empty list would pass without testing a parser, so each kind needs at least one seeded
  // record.
  expect(parseAll()).not.toHaveLength(0);
});
