import { act, renderHook } from '@testing-library/react-native';
import { type PropsWithChildren, useContext } from 'react';
import { createTestStore } from '@/core/store/createTestStore.testing';
import { bindStore } from '@/core/store/store';
import { useCommentDraft } from '@/surface/responses/commentDrafts';
import { SurfaceContext } from '@/surface/state/SurfaceContext';
import { useUnsentCommentAlert } from './useUnsentCommentAlert';

beforeAll(() => bindStore(createTestStore(function* () {}) as never));

function EmptyBoard({ children }: PropsWithChildren) {
  const surface = { ...useContext(SurfaceContext), areWishesCurrent: true };
  return <SurfaceContext value={surface}>{children}</SurfaceContext>;
}

it('does not treat a post as deleted if the app never loaded it', () => {
  const { result, rerender } = renderHook(
    ({ expandedPostId }: { expandedPostId?: number }) => {
      useUnsentCommentAlert(expandedPostId);
      return useCommentDraft(5);
    },
    { initialProps: { expandedPostId: 5 }, wrapper: EmptyBoard },
  );
  act(() => result.current.setComment('As wide as an island'));
  rerender({});
  expect(result.current.comment).toBe('As wide as an island');
});
