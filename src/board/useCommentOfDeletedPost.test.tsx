import { act, renderHook } from '@testing-library/react-native';
import { type PropsWithChildren, useContext } from 'react';
import { useCommentDraft } from '@/surface/responses/commentDrafts';
import { SurfaceContext } from '@/surface/state/SurfaceContext';
import { useCommentOfDeletedPost } from './useCommentOfDeletedPost';

function EmptyBoard({ children }: PropsWithChildren) {
  const surface = { ...useContext(SurfaceContext), areWishesCurrent: true };
  return <SurfaceContext value={surface}>{children}</SurfaceContext>;
}

it('takes no post for deleted that the app has never heard of', () => {
  const { result, rerender } = renderHook(
    ({ expandedPostId }: { expandedPostId?: number }) => {
      useCommentOfDeletedPost(expandedPostId);
      return useCommentDraft(5);
    },
    { initialProps: { expandedPostId: 5 }, wrapper: EmptyBoard },
  );
  act(() => result.current.setComment('As wide as an island'));
  rerender({});
  expect(result.current.comment).toBe('As wide as an island');
});
