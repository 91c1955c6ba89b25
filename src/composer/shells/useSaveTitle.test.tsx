import { act, screen } from '@testing-library/react-native';
import { aWall } from '@/records/fixtures';
import { Text } from 'react-native';
import { renderBesidePost } from '../renderBesidePost';
import { setPostScheduledDate } from '../store/actions';
import { useSaveTitle } from './useSaveTitle';

jest.mock('../tasks/rootPostModalSaga', () => ({ *rootPostModalSaga() {} }));

const mockUser = { id: 0 };
jest.mock('@/api/people/useCurrentUser', () => ({ useCurrentUser: () => ({ user: mockUser }) }));

const SaveTitle = () => <Text>{useSaveTitle()}</Text>;

const { builder } = aWall();
const moderated = { require_approval: true };
const scheduled = { scheduled_at: '2027-01-01T08:00:00.000Z' };

it.each([
  ['Publish', {}, {}, 0],
  ['Schedule', scheduled, {}, 0],
  ['Schedule', { ...scheduled, id: 5, draftCreatedAt: 1 }, {}, 0],
  ['Update', { id: 5 }, {}, 0],
  ['Update', { ...scheduled, id: 5 }, {}, 0],
  ['Submit', {}, moderated, 0],
  ['Submit', { id: 5 }, moderated, 0],
  ['Publish', {}, moderated, builder.id],
])('says "%s" for %j on the board %j to the user %i', (title, post, wall, userId) => {
  mockUser.id = userId;
  renderBesidePost(<SaveTitle />, post, { wall });
  screen.getByText(title);
});

it('publishes a post at once when its date is taken away', () => {
  mockUser.id = 0;
  const { store } = renderBesidePost(<SaveTitle />, { ...scheduled, id: 5 });
  act(() => void store.dispatch(setPostScheduledDate('c1', null)));
  screen.getByText('Publish');
});
