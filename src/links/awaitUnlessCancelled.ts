import { createStore } from 'zustand';

type LinkLoadingState = {
  /** Cancels the link that is loading. Only set while the spinner should be visible. */
  cancel?: () => void;
};

export const linkLoadingStore = createStore<LinkLoadingState>(() => ({}));

let cancelLast = () => {};
/**
 * Cancels the link that is still loading. Call this before opening a board in another way. Otherwise, the link would
 * later open on top of that board.
 */
export const cancelLinkLoading = () => cancelLast();

/** Returns the response to a link's request, or undefined if the user cancels or opens a newer link first. */
export async function awaitUnlessCancelled<Result>(
  request: Promise<Result>,
  { showSpinner = false } = {},
): Promise<Result | undefined> {
  cancelLast();
  let cancel = () => {};
  const cancellation = new Promise<undefined>((resolve) => (cancel = () => resolve(undefined)));
  cancelLast = cancel;
  linkLoadingStore.setState({ cancel: showSpinner ? cancel : undefined });
  try {
    return await Promise.race([request, cancellation]);
  } finally {
    if (cancelLast === cancel) linkLoadingStore.setState({ cancel: undefined });
  }
}
