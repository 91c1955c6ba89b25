import { createStore } from 'zustand';

type LinkWait = {
  /** Gives up what is being waited for. Absent while there is nothing to see of it. */
  leave?: () => void;
};

export const linkWait = createStore<LinkWait>(() => ({}));

let endLast = () => {};
/** For whoever opens something else meanwhile. */
export const endLinkWait = () => endLast();

/**
 * Waits for one link at a time: a newer one ends the wait for the last, and so does the person. What is given up gives
 * nothing, whatever the answer will be.
 */
export async function newestLink<Answer>(
  answer: Promise<Answer>,
  { isSeen = false } = {},
): Promise<Answer | undefined> {
  endLast();
  let leave = () => {};
  const end = new Promise<undefined>((resolve) => (leave = () => resolve(undefined)));
  endLast = leave;
  linkWait.setState({ leave: isSeen ? leave : undefined });
  try {
    return await Promise.race([answer, end]);
  } finally {
    if (endLast === leave) linkWait.setState({ leave: undefined });
  }
}
