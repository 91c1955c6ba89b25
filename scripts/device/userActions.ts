import { type ViewNode, withDescendants } from './inside/views';
import type { Phone } from './phone';

const timeout = 15_000;

/** Waits until `find` returns something, and returns it. */
export async function waitFor<Found>(what: string, find: () => Found | undefined | false) {
  for (const end = Date.now() + timeout; Date.now() < end; await pause(20)) {
    const found = find();
    if (found) return found;
  }
  throw new Error(`Timed out after ${timeout / 1000} seconds waiting for: ${what}`);
}

export const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Returns the screen in the foreground, with all the views in it. */
export const getTopScreen = ({ views }: Phone): ViewNode[] => {
  const stack = views.inFront().find(({ view }) => view === 'RNSScreenStack');
  const screen = stack?.children.at(-1);
  return screen ? withDescendants(screen) : [];
};

export async function press(phone: Phone, label: string) {
  const isWanted = (node: ViewNode) =>
    node.props.onResponderRelease &&
    withDescendants(node).some(({ props }) =>
      [props.text, props.accessibilityLabel].includes(label),
    );
  // Press the innermost of the matching views, because it receives the touch.
  const button = await waitFor(`a button “${label}”`, () => getTopScreen(phone).findLast(isWanted));
  phone.views.press(button);
}
