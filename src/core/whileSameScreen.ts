import { navigationRef } from './navigation/service';
import { getStore } from './store/store';

/**
 * Ties a request to the current user and screen. If the user leaves the screen or signs out, or another user signs in,
 * the promise never settles, and the code after `await whileSameScreen(request)` doesn't run.
 */
export const whileSameScreen = <Result>(request: Promise<Result>): Promise<Result> =>
  whileSameUser(settleOnlyIf(createSameScreenCheck(), request));

/** Like `whileSameScreen`, but the user may leave the screen. */
export const whileSameUser = <Result>(request: Promise<Result>): Promise<Result> =>
  settleOnlyIf(createSameUserCheck(), request);

/**
 * Returns a function that checks whether the same user is still signed in. Call it between the steps of a long task.
 */
export function createSameUserCheck(): () => boolean {
  const count = getUserChangeCount();
  return () => getUserChangeCount() === count;
}

export function waitForScreenExit(): Promise<true> {
  const isSameScreen = createSameScreenCheck();
  return new Promise((resolve) => {
    const stopListening = navigationRef.addListener('state', () => {
      if (isSameScreen()) return;
      stopListening();
      resolve(true);
    });
  });
}

/**
 * Returns a promise that settles like the request, but only if `shouldSettle` returns true at that moment. Otherwise,
 * it never settles.
 */
export const settleOnlyIf = <Result>(shouldSettle: () => boolean, request: Promise<Result>) =>
  new Promise<Result>((resolve, reject) => {
    request.then(
      (value) => shouldSettle() && resolve(value),
      (failure) => shouldSettle() && reject(failure),
    );
  });

type Screens = { index?: number; routes: { key?: string; name: string; state?: Screens }[] };

const getUserChangeCount = () => getStore().getState().userChangeCount;

function createSameScreenCheck(): () => boolean {
  const screen = getVisibleScreenKeys().at(-1);
  // If no screen was open yet, as during startup, the user can't have left it, so the check always succeeds.
  return () => !screen || getVisibleScreenKeys().includes(screen);
}

/** These screens open automatically above the current one, so they don't count as leaving it. */
const automaticScreens = ['OfflineScreen', 'OutdatedScreen'];

/** Returns the keys of the visible screen and of the screens that contain it, outermost first. */
function getVisibleScreenKeys(): string[] {
  const keys: string[] = [];
  let state = navigationRef.current?.getRootState() as Screens | undefined;
  let screen = state?.routes.findLast(({ name }) => !automaticScreens.includes(name));
  while (screen) {
    if (screen.key) keys.push(screen.key);
    state = screen.state;
    screen = state?.routes[state.index ?? 0];
  }
  return keys;
}
