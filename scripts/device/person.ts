import { type ViewNode, withChildren } from './inside/views';
import type { Phone } from './phone';

const patience = 15_000;

/** Waits until there is something, which is then its answer. */
export async function waitFor<Found>(what: string, find: () => Found | undefined | false) {
  for (const end = Date.now() + patience; Date.now() < end; await pause(20)) {
    const found = find();
    if (found) return found;
  }
  throw new Error(`After ${patience / 1000} seconds there is still no ${what}`);
}

export const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** The screen in front, with all that lies in it. */
export const frontScreen = ({ views }: Phone): ViewNode[] => {
  const stack = views.inFront().find(({ view }) => view === 'RNSScreenStack');
  const screen = stack?.children.at(-1);
  return screen ? withChildren(screen) : [];
};

/** Presses a button or a link as a finger does. */
export async function press(phone: Phone, label: string) {
  const isWanted = (node: ViewNode) =>
    node.props.onResponderRelease &&
    withChildren(node).some(({ props }) => [props.text, props.accessibilityLabel].includes(label));
  // The innermost one gets the touch.
  const button = await waitFor(`“${label}” to press`, () => frontScreen(phone).findLast(isWanted));
  phone.views.press(button);
}
