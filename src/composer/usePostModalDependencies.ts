import { randomUUID } from 'expo-crypto';
import { useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useSelector } from 'react-redux';
import { useFormFactor } from '@/core/layout/useLayout';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { selectCurrentUser } from '@/core/store/selectors';
import { useSurfaceContext } from '@/surface/state/SurfaceContext';
import { useIsOffline } from '@/ui/status/useIsOffline';
import type { PostModalShellHandle } from './shells/shellHandle';
import type { PostModalDependencies } from './store/PostModalDependencies';

type Host = Pick<PostModalDependencies, 'corkel' | 'onSavePost' | 'onEndEditingPost'>;
type World = Host &
  Pick<
    PostModalDependencies,
    'apiClient' | 'surface' | 'user' | 'isOffline' | 'shouldEditPostAfterRestoring'
  >;

/** One record for the whole life of the composer's tasks, which find in it what holds at the moment they look. */
export function usePostModalDependencies(host: Host) {
  const user = useSelector(selectCurrentUser);
  const apiClient = useApiClient();
  const shouldEditPostAfterRestoring = useFormFactor() === 'mobile';
  const isOffline = useIsOffline();
  const surface = useSurfaceContext();
  const world: World = {
    ...host,
    apiClient,
    surface,
    user,
    isOffline,
    shouldEditPostAfterRestoring,
  };

  const [{ update, ...connection }] = useState(() => connect(world));
  useLayoutEffect(() => update(world));
  return connection;
}

function connect(world: World) {
  let shell: PostModalShellHandle | null = null;

  // A second dialog would take the place of the first, and count as its answer.
  let lastAnswer: Promise<unknown> = Promise.resolve();
  function inTurn<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
    const answer = lastAnswer.then(ask);
    lastAnswer = answer.catch(() => {});
    return answer;
  }

  const dependencies: PostModalDependencies = {
    get apiClient() {
      return world.apiClient;
    },
    get corkel() {
      return world.corkel;
    },
    get surface() {
      return world.surface;
    },
    get user() {
      return world.user;
    },
    get isOffline() {
      return world.isOffline;
    },
    get shouldEditPostAfterRestoring() {
      return world.shouldEditPostAfterRestoring;
    },
    visitId: randomUUID(),
    onSavePost: (attributes) => world.onSavePost(attributes),
    onEndEditingPost: () => world.onEndEditingPost(),

    setPostBodyAttribute: (...change) => shell?.setPostBodyAttribute(...change),
    forceCloseKeyboard() {
      Keyboard.dismiss();
      shell?.forceCloseKeyboard();
    },
    freezeBodySelection: () => shell?.freezeBodySelection(),
    thawBodySelection: () => shell?.thawBodySelection(),

    // Whoever presses "back" before the composer is drawn has not agreed to lose anything.
    promptForUnsavedChanges: () =>
      inTurn(async () => (await shell?.promptForUnsavedChanges()) ?? 'keep'),
    promptForUrl: async () => (await shell?.promptForUrl()) ?? { type: 'cancel' },
    showFileSizeExceededAlert: (...sizes) =>
      inTurn(async () => shell?.showFileSizeExceededAlert(...sizes)),
    showAttachmentLoadFailedAlert: () =>
      inTurn(async () => (await shell?.showAttachmentLoadFailedAlert()) ?? 'cancel'),
    showGenericErrorAlert: () => inTurn(async () => shell?.showGenericErrorAlert()),
  };

  return {
    dependencies,
    getShell: () => shell,
    /** For the `ref` of the view that is there for the device. */
    setShell(next: PostModalShellHandle | null) {
      shell = next;
    },
    update(next: World) {
      // Who signs out leaves drafts behind, which are stored a moment later and still theirs.
      world = { ...next, user: next.user ?? world.user };
    },
  };
}
