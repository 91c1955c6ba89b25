import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { CorkelContext } from '@/surface/corkel/CorkelContext';
import { initialCorkelState } from '@/surface/corkel/corkelStore';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import { reactionControls } from './ExpandedPostReactionView';
import { PostReactions } from './PostReactions';

it.each([
  [{ type: 'star', stars: 10 / 3, selfStars: null }, '3.33'],
  [{ type: 'star', stars: 3.5, selfStars: 4 }, '3.5'],
  [{ type: 'star', stars: 0, selfStars: null }, '0'],
  [{ type: 'grade', grade: 6.5, maxGrade: 10, selfGrade: null }, '7/10'],
  [{ type: 'grade', grade: 7, maxGrade: null, selfGrade: 7 }, '7'],
] as const)('writes the mean of %j as %s', (data, text) => {
  expect(reactionControls(data)[0]!.text).toBe(text);
});

it.each([
  [null, ['upvote', 'downvote']],
  ['upvote', ['remove', 'downvote']],
  ['downvote', ['upvote', 'remove']],
] as const)('offers who has the vote %s to %s', (selfVote, actions) => {
  const votes = reactionControls({ type: 'vote', upvotes: 1, downvotes: 1, selfVote });
  expect(votes.map(({ tap }) => tap)).toEqual(actions.map((action) => ({ type: 'vote', action })));
});

const mockRequest = jest.fn();
const mockClient = { request: (_request: unknown, props: object) => mockRequest(props) };
jest.mock('@/core/rest/ApiClientProvider', () => ({ useApiClient: () => mockClient }));
jest.mock('@/core/whileHere', () => ({ whileSamePerson: (answer: unknown) => answer }));

const mine = { id: 70, wishId: 5, userId: 1, updatedAt: '' };
const others = { ...mine, id: 71, userId: 2 };

/** The box for post 5 of a board on which Ann, whose id is 1, and somebody else have reacted. */
function openBox(type: 'grade' | 'star', ownValue: number | null) {
  const reactions = [{ ...others, value: 3, reactionType: type }];
  if (ownValue !== null) reactions.push({ ...mine, value: ownValue, reactionType: type });
  const webViewSurfaceState = {
    ...initialCorkelState.webViewSurfaceState,
    wallReactionData: { type, maxValue: 10 },
    reactions,
  };
  const onRequestClose = jest.fn();
  render(
    <Provider store={createStore(() => ({ app: { user: { id: 1 } } }))}>
      <CorkelContext value={{ ...initialCorkelState, webViewSurfaceState, dispatch: () => {} }}>
        <PostReactions visible reactingPostId={5} onRequestClose={onRequestClose} />
      </CorkelContext>
    </Provider>,
  );
  return onRequestClose;
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const liveKeys = () =>
  screen
    .getAllByRole('button', { name: /^\d$/, disabled: false })
    .map((key) => Number(key.props.accessibilityLabel));

beforeEach(() => mockRequest.mockReset().mockResolvedValue({}));

it('lets nobody type more than the best grade', () => {
  openBox('grade', null);
  expect(liveKeys()).toHaveLength(10);
  press('1');
  expect(liveKeys()).toEqual([0]);
  press('0');
  expect(screen.getByText(/Perfect!/)).toBeOnTheScreen();
  press('Submit');
  expect(mockRequest).toHaveBeenCalledWith({ wishId: 5, value: 10, reactionType: 'grade' });
});

it('takes a grade above a lowered maximum only back', () => {
  openBox('grade', 12);
  expect(screen.getByText(/The maximum grade is 10/)).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Submit' })).toBeDisabled();
  press('Delete');
  expect(screen.queryByText(/The maximum grade/)).toBeNull();
  press('Submit');
  expect(mockRequest).toHaveBeenCalledWith({ id: 70, value: 1, reactionType: 'grade' });
});

it.each([
  ['a grade of 0 is a grade', 'grade', null, ['0', 'Submit'], { wishId: 5, value: 0 }],
  ['no grade takes the own one back', 'grade', 7, ['Delete', 'Submit'], { id: 70 }],
  ['no grade without an own one', 'grade', null, ['Submit'], null],
  ['other stars', 'star', 2, ['4/5'], { id: 70, value: 4 }],
  ['no stars take the own ones back', 'star', 2, ['Unrate'], { id: 70 }],
  ['no stars without own ones', 'star', null, ['Unrate'], null],
] as const)('sends what was chosen and closes: %s', (_, type, ownValue, buttons, sent) => {
  const onRequestClose = openBox(type, ownValue);
  buttons.forEach(press);
  expect(onRequestClose).toHaveBeenCalledTimes(1);
  if (sent) expect(mockRequest).toHaveBeenCalledWith(expect.objectContaining(sent));
  else expect(mockRequest).not.toHaveBeenCalled();
});

it('says that the service refused', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const showAlert = jest.spyOn(AlertModule, 'showAlert');
  mockRequest.mockRejectedValue(new Error('refused'));
  openBox('star', null);
  await act(async () => press('5/5'));
  expect(showAlert).toHaveBeenCalledWith(expect.objectContaining({ title: 'Oops!' }));
});
