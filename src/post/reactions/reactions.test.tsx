/*
 * Tests the reaction buttons and the window for grades and stars. The button tests call
 * `getReactionControls` directly, without rendering. The window tests render PostReactions with a
 * fixed store and board state, press buttons by their accessible names and check what reaches the
 * mocked API client. The board state doesn't change after a press, so they check the requests and
 * not a new value on the post.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { catalog as german } from '@/i18n/catalogs/de';
import { CorkelContext } from '@/surface/corkel/CorkelContext';
import { initialCorkelState } from '@/surface/corkel/corkelStore';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import { getReactionControls } from './ExpandedPostReactionView';
import { PostReactions } from './PostReactions';

// Covers rounding to two decimals for stars and to whole numbers for grades, an average of 0, and
// a missing maximum, which also drops the slash.
it.each([
  [{ type: 'star', stars: 10 / 3, selfStars: null }, '3.33'],
  [{ type: 'star', stars: 3.5, selfStars: 4 }, '3.5'],
  [{ type: 'star', stars: 0, selfStars: null }, '0'],
  [{ type: 'grade', grade: 6.5, maxGrade: 10, selfGrade: null }, '7/10'],
  [{ type: 'grade', grade: 7, maxGrade: null, selfGrade: 7 }, '7'],
] as const)('formats the average of %j as %s', (data, text) => {
  expect(getReactionControls(data)[0]!.text).toBe(text);
});

it.each([
  [null, ['upvote', 'downvote']],
  ['upvote', ['remove', 'downvote']],
  ['downvote', ['upvote', 'remove']],
] as const)("if the user's vote is %s, the buttons send %j", (selfVote, actions) => {
  // Both counts are equal, so the actions can depend on nothing but the user's own vote.
  const votes = getReactionControls({ type: 'vote', upvotes: 1, downvotes: 1, selfVote });
  expect(votes.map(({ tap }) => tap)).toEqual(actions.map((action) => ({ type: 'vote', action })));
});

it('names every button in the language of the user', () => {
  const reactions = [
    { type: 'like', likes: 1, selfLiked: true },
    { type: 'vote', upvotes: 1, downvotes: 1, selfVote: null },
    { type: 'star', stars: 4, selfStars: null },
    { type: 'grade', grade: 7, maxGrade: 10, selfGrade: null },
  ] as const;
  const labels = reactions.flatMap(getReactionControls).map(({ label }) => label);
  // Comparing the missing labels with an empty list makes a failure print their names.
  expect(labels.filter((label) => !(label in german))).toEqual([]);
});

/**
 * Jest moves the `jest.mock` calls above the imports and lets their factories use outer variables
 * if the names start with "mock". The client is read when the hook is called, by which time it has
 * been assigned.
 */
const mockRequest = jest.fn();
/**
 * Drops the request definition and records the props. The tests tell the requests apart by their
 * props: a new reaction has a `wishId`, while a change or a deletion has the `id` of an existing
 * one.
 */
const mockClient = { request: (_request: unknown, props: object) => mockRequest(props) };
jest.mock('@/core/rest/ApiClientProvider', () => ({ useApiClient: () => mockClient }));
jest.mock('@/core/whileSameScreen', () => ({ whileSameUser: (promise: unknown) => promise }));

/**
 * The reaction of the signed-in user. Its ID, 70, is what updates and deletions are expected to
 * send.
 */
const mine = { id: 70, wishId: 5, userId: 1, updatedAt: '' };
const others = { ...mine, id: 71, userId: 2 };

/** Opens the window for post 5. The user has ID 1, and another user has also reacted to the post. */
function openBox(type: 'grade' | 'star', ownValue: number | null) {
  // The other user's reaction comes first, so code that took the first reaction to the post
  // instead of the user's own would fail these tests.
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
/**
 * The pattern matches names of exactly one digit, which leaves out Close, Submit and Delete. The
 * keys are returned in the order in which they are drawn, so 0 comes last.
 */
const enabledKeys = () =>
  screen
    .getAllByRole('button', { name: /^\d$/, disabled: false })
    .map((key) => Number(key.props.accessibilityLabel));

// The reset also removes an implementation set by an earlier test, such as a rejection. Requests
// then succeed unless a test says otherwise.
beforeEach(() => mockRequest.mockReset().mockResolvedValue({}));

// The maximum is 10. After 1 is typed, another digit gives a number from 10 to 19, and 10 is the
// one within the limit, so 0 is the one key left enabled.
it('does not accept more than the maximum grade', () => {
  openBox('grade', null);
  expect(enabledKeys()).toHaveLength(10);
  press('1');
  expect(enabledKeys()).toEqual([0]);
  press('0');
  expect(screen.getByText(/Perfect!/)).toBeOnTheScreen();
  press('Submit');
  expect(mockRequest).toHaveBeenCalledWith({ wishId: 5, value: 10, reactionType: 'grade' });
});

// The grade of 12 stands for one given before the maximum became 10. Delete removes the last digit
// and leaves 1, which is valid, and the existing reaction 70 is updated instead of a new one being
// created.
it('does not submit a grade above the new maximum until the user has corrected it', () => {
  openBox('grade', 12);
  expect(screen.getByText(/The maximum grade is 10/)).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Submit' })).toBeDisabled();
  press('Delete');
  expect(screen.queryByText(/The maximum grade/)).toBeNull();
  press('Submit');
  expect(mockRequest).toHaveBeenCalledWith({ id: 70, value: 1, reactionType: 'grade' });
});

// Each row lists a description, the reaction type, the user's previous value, the buttons to press
// and the expected props. Null as the last item means that no request may be sent.
it.each([
  ['a grade of 0', 'grade', null, ['0', 'Submit'], { wishId: 5, value: 0 }],
  ['a deleted grade', 'grade', 7, ['Delete', 'Submit'], { id: 70 }],
  ['no grade, as before', 'grade', null, ['Submit'], null],
  ['another number of stars', 'star', 2, ['4/5'], { id: 70, value: 4 }],
  ['removed stars', 'star', 2, ['Unrate'], { id: 70 }],
  ['no stars, as before', 'star', null, ['Unrate'], null],
] as const)(
  'closes the window, and sends the grade or rating only if it has changed: %s',
  (_, type, ownValue, buttons, sent) => {
    const onRequestClose = openBox(type, ownValue);
    buttons.forEach(press);
    expect(onRequestClose).toHaveBeenCalledTimes(1);
    // A partial match: for a deletion it checks the ID and ignores the other props.
    if (sent) expect(mockRequest).toHaveBeenCalledWith(expect.objectContaining(sent));
    else expect(mockRequest).not.toHaveBeenCalled();
  },
);

it('shows an alert when the request fails', async () => {
  // Silences the warning that PostReactions logs on failure, which is expected here.
  jest.spyOn(console, 'warn').mockImplementation();
  const showAlert = jest.spyOn(AlertModule, 'showAlert');
  mockRequest.mockRejectedValue(new Error('refused'));
  openBox('star', null);
  // The asynchronous `act` lets the rejected promise reach the `catch` in `submit` before the
  // alert is checked.
  await act(async () => press('5/5'));
  expect(showAlert).toHaveBeenCalledWith(expect.objectContaining({ title: 'Oops!' }));
});
