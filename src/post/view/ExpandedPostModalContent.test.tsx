import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { ApiClientProvider } from '@/core/rest/ApiClientProvider';
import { createTestStore } from '@/core/store/createTestStore.testing';
import { bindStore } from '@/core/store/store';
import type { CurrentPost } from '../presenter/expandedPost';
import { ExpandedPostModalContent } from './ExpandedPostModalContent';

jest.mock('@/api/capabilities/useUserCapabilities', () => ({ useHasCapability: () => true }));
jest.mock('@/core/navigation/useScreenBack', () => ({ useScreenBack() {} }));
jest.mock('@/core/layout/useLayout', () => ({
  ...jest.requireActual<object>('@/core/layout/useLayout'),
  useFormFactor: () => 'tablet',
}));

it('does not re-render the other comments while the user types one', () => {
  const store = createTestStore(function* () {});
  bindStore(store as never);
  const post = { id: 5, comments: [{ id: 1, body: 'As wide as an island' }] };
  const getCanShowMenuForComment = jest.fn(() => false);
  const doNothing = () => {};
  render(
    <Provider store={store}>
      <ApiClientProvider host="corkel.test">
        <ExpandedPostModalContent
          currentPost={post as CurrentPost}
          currentPostIndex={0}
          postCount={1}
          currentPostHasAttachment={false}
          commentsEnabled
          currentUserAvatarUrl={null}
          getCanShowMenuForComment={getCanShowMenuForComment}
          onRequestClose={doNothing}
          setCurrentPostIndex={doNothing}
          onUpdateCurrentPostReaction={doNothing}
          onOpenPostMenu={doNothing}
          onUpdateCommentBody={doNothing}
          onDeleteComment={doNothing}
          onPressMention={doNothing}
          onSendMentionQuery={doNothing}
          mentionSuggestions={undefined}
          isFetchingMentionSuggestions={false}
        />
      </ApiClientProvider>
    </Provider>,
  );
  expect(screen.getByText('As wide as an island')).toBeOnTheScreen();
  getCanShowMenuForComment.mockClear();

  fireEvent.changeText(screen.getByLabelText('Add comment'), 'Etna');
  expect(screen.getByText('Etna')).toBeOnTheScreen();
  expect(getCanShowMenuForComment).not.toHaveBeenCalled();
});
