import { act, screen } from '@testing-library/react-native';
import { aWall } from '@/records/records.testing';
import { Text } from 'react-native';
import { renderInComposer } from '../renderInComposer.testing';
import { setPostScheduledDate } from '../store/actions';
import { useSaveButtonTitle } from './useSaveButtonTitle';

jest.mock('../tasks/rootPostModalSaga', () => ({ *rootPostModalSaga() {} }));

const mockUser = { id: 0 };
jest.mock('@/api/people/useCurrentUser', () => ({ useCurrentUser: () => ({ user: mockUser }) }));

const SaveTitle = () => <Text>{useSaveButtonTitle()}</Text>;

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
])('returns "%s" for the post %j on the board %j and the user %i', (title, post, wall, userId) => {
  mockUser.id = userId;
  renderInComposer(<SaveTitle />, post, { wall });
  screen.getByText(title);
});

it('returns "Publish" when the scheduled date is removed', () => {
  mockUser.id = 0;
  const { store } = renderInComposer(<SaveTitle />, { ...scheduled, id: 5 });
  act(() => void store.dispatch(setPostScheduledDate('c1', null)));
  screen.getByText('Publish');
});
