import { QueryClientProvider } from '@tanstack/react-query';
import { act, render } from '@testing-library/react-native';
import { createRef, type ReactElement } from 'react';
import { createQueryClient } from '@/core/queryClient';
import { aWall } from '@/records/records.testing';
import { Wall } from '@/records/Wall';
import { CorkelContext } from '@/surface/corkel/CorkelContext';
import { initialCorkelState } from '@/surface/corkel/corkelStore';
import { SurfaceContext } from '@/surface/state/SurfaceContext';
import { getDisplayedPost } from './postStatus';
import { beginEditingPost } from './store/actions';
import type { PostAttributes } from './store/PostModalState';
import { type PostModalStore, PostModalStoreProvider } from './store/PostModalStore';

type BoardOptions = {
  wall?: Partial<ReturnType<typeof aWall>>;
  wallSections?: { id: number; title: string }[];
};

/** Renders a part of the composer with an open post. */
export function renderInComposer(
  element: ReactElement,
  post: Partial<PostAttributes> = {},
  { wall, wallSections = [] }: BoardOptions = {},
) {
  const ref = createRef<PostModalStore>();
  const { webViewSurfaceState } = initialCorkelState;
  const corkel = {
    ...initialCorkelState,
    webViewSurfaceState: { ...webViewSurfaceState, wallSections },
    dispatch() {},
  };
  const surface = {
    state: { wall: Wall.parse(aWall(wall)) },
    userProfiles: new Map(),
    wishes: new Map(),
    areWishesCurrent: true,
    refetch() {},
    refetchAfterChange() {},
  };
  render(
    <SurfaceContext value={surface}>
      <CorkelContext value={corkel}>
        <QueryClientProvider client={createQueryClient()}>
          <PostModalStoreProvider ref={ref} dependencies={{} as never}>
            {element}
          </PostModalStoreProvider>
        </QueryClientProvider>
      </CorkelContext>
    </SurfaceContext>,
  );
  const store = ref.current!;
  act(() => void store.dispatch(beginEditingPost({ cid: 'c1', ...post })));
  return { store, displayedPost: () => getDisplayedPost(store.getState().posts.c1!) };
}
