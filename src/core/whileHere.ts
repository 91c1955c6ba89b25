import { navigationRef } from './navigation/service';
import { getStore } from './store/store';

/**
 * A reply belongs to the person and the screen that asked. After `await whileHere(request)` both are still there;
 * once the person has signed out, changed or left the screen, it never comes back, neither with an answer nor a failure.
 */
export const whileHere = <Answer>(answer: Promise<Answer>): Promise<Answer> =>
  whileSamePerson(onlyIf(stayOnScreen(), answer));

/** The same for what the person may hear of on any screen. */
export const whileSamePerson = <Answer>(answer: Promise<Answer>): Promise<Answer> =>
  onlyIf(samePerson(), answer);

/** Tells later whether the person is still who uses the app now, for work that takes many steps. */
export function samePerson(): () => boolean {
  const person = presentPerson();
  return () => presentPerson() === person;
}

/** Done once the person has left the screen, for what must end then and not only stay silent. */
export function screenLeft(): Promise<true> {
  const isHere = stayOnScreen();
  return new Promise((resolve) => {
    const stopListening = navigationRef.addListener('state', () => {
      if (isHere()) return;
      stopListening();
      resolve(true);
    });
  });
}

/** The same for a condition of one's own, asked when the answer comes. */
export const onlyIf = <Answer>(isWanted: () => boolean, answer: Promise<Answer>) =>
  new Promise<Answer>((resolve, reject) => {
    answer.then(
      (value) => isWanted() && resolve(value),
      (failure) => isWanted() && reject(failure),
    );
  });

type Screens = { index?: number; routes: { key?: string; name: string; state?: Screens }[] };

const presentPerson = () => getStore().getState().person;

/** Whether the screen that is in front now still is. */
function stayOnScreen(): () => boolean {
  const screen = screensInFront().at(-1);
  // The first one is drawn late: what was asked before it belongs to whichever comes.
  return () => !screen || screensInFront().includes(screen);
}

/** These open by themselves, over a screen that nobody has left. */
const notices = ['OfflineScreen', 'OutdatedScreen'];

/** The screen that the person looks at, after those that it is a part of. */
function screensInFront(): string[] {
  const keys: string[] = [];
  let state = navigationRef.current?.getRootState() as Screens | undefined;
  let screen = state?.routes.findLast(({ name }) => !notices.includes(name));
  while (screen) {
    if (screen.key) keys.push(screen.key);
    state = screen.state;
    screen = state?.routes[state.index ?? 0];
  }
  return keys;
}
