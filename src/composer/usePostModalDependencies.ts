import { randomUUID } from 'expo-crypto';
import { useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useSelector } from 'react-redux';
import { createTaskQueue } from '@/core/createTaskQueue';
import { useFormFactor } from '@/core/layout/useLayout';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { selectCurrentUser } from '@/core/store/selectors';
import { __ } from '@/i18n/runtime';
import { showSystemAlert } from '@/platform/systemAlert';
import { useSurfaceContext } from '@/surface/state/SurfaceContext';
import { useIsOffline } from '@/ui/status/useIsOffline';
import type { PostModalShellHandle } from './shells/shellHandle';
import type { PostModalDependencies } from './store/PostModalDependencies';

type Host = Pick<PostModalDependencies, 'corkel' | 'onSavePost' | 'onEndEditingPost'>;
type CurrentValues = Host &
  Pick<
    PostModalDependencies,
    'apiClient' | 'surface' | 'user' | 'isOffline' | 'shouldEditPostAfterRestoring'
  >;

/**
 * Returns the dependencies of the composer's sagas. The sagas receive them only once, so the object always stays the
 * same, and values that have changed are replaced in it.
 */
export function usePostModalDependencies({ corkel, onSavePost, onEndEditingPost }: Host) {
  const user = useSelector(selectCurrentUser);
  const apiClient = useApiClient();
  const shouldEditPostAfterRestoring = useFormFactor() === 'mobile';
  const isOffline = useIsOffline();
  const surface = useSurfaceContext();
  const currentValues: CurrentValues = {
    corkel,
    onSavePost,
    onEndEditingPost,
    apiClient,
    surface,
    user,
    isOffline,
    shouldEditPostAfterRestoring,
  };

  const [{ update, ...connection }] = useState(() => connect(currentValues));
  useLayoutEffect(() => update(currentValues));
  return connection;
}

function connect(currentValues: CurrentValues) {
  let shell: PostModalShellHandle | null = null;

  // Show one dialog at a time: a second one would replace the first and resolve its promise.
  const queueDialog = createTaskQueue(1);

  const dependencies: PostModalDependencies = {
    ...currentValues,
    visitId: randomUUID(),
    storedCids: new Set(),

    setPostBodyAttribute: (...change) => shell?.setPostBodyAttribute(...change),
    forceCloseKeyboard() {
      Keyboard.dismiss();
      shell?.forceCloseKeyboard();
    },
    freezeBodySelection: () => shell?.freezeBodySelection(),
    thawBodySelection: () => shell?.thawBodySelection(),

    // If the composer isn't rendered yet, it can't ask the user, so keep the post.
    promptForUnsavedChanges: () =>
      queueDialog(async () => (await shell?.promptForUnsavedChanges()) ?? 'keep'),
    promptForUrl: async () => (await shell?.promptForUrl()) ?? { type: 'cancel' },
    showFileSizeExceededAlert: (...sizes) =>
      queueDialog(async () => shell?.showFileSizeExceededAlert(...sizes)),
    // Use a system alert, because the composer's own alerts close when another screen covers it, for example during an
    // outage. The post would then lose its attachment before the user could answer.
    showAttachmentLoadFailedAlert: () =>
      new Promise((resolve) =>
        showSystemAlert(__('There was an error loading the attachment'), undefined, [
          { text: __('Cancel'), style: 'cancel', onPress: () => resolve('cancel') },
          { text: __('Try again'), onPress: () => resolve('retry') },
        ]),
      ),
    showGenericErrorAlert: () => queueDialog(async () => shell?.showGenericErrorAlert()),
  };

  return {
    dependencies,
    getShell: () => shell,
    /** Pass this as the `ref` of the phone's or the tablet's composer. */
    setShell(next: PostModalShellHandle | null) {
      shell = next;
    },
    update(next: CurrentValues) {
      // Keep the user after they sign out: their drafts are saved a moment later, and still belong to them.
      Object.assign(dependencies, next, { user: next.user ?? dependencies.user });
    },
  };
}
