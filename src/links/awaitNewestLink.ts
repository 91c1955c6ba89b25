import { createStore } from 'zustand';

type LinkLoadingState = {
  /** Cancels the link that is loading. Undefined if no spinner should be shown. */
  cancel?: () => void;
};

export const linkLoadingStore = createStore<LinkLoadingState>(() => ({}));

let cancelLast = () => {};
/** Ignores the link that is still loading. Call this before opening anything else. */
export const cancelLinkLoading = () => cancelLast();

/**
 * Waits for the response to a link's request. Returns undefined and ignores the response if a newer link is opened or
 * the user cancels.
 */
export async function awaitNewestLink<Result>(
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
