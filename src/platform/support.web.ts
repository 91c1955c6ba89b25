import { maybeCompleteAuthSession } from 'expo-web-browser';
import { installNetworkEdge } from './network';

installNetworkEdge();

/**
 * The window of a browser sign-in comes back to this page with its code. It hands the code over and is then closed from
 * outside: the app must not start there a second time, with nobody signed in, and store that.
 */
export const isSignInWindow =
  Boolean(window.opener) && maybeCompleteAuthSession().type === 'success';

/**
 * The navigator does not lay out a screen that lies beneath another one. Its lists would lose their place, and draw all
 * their rows, since a list without a size never seems to be full. So it is only hidden, as on a device.
 */
const coveredScreen = '[aria-hidden="true"][style*="display: none"]';
const asOnDevice = new CSSStyleSheet();
asOnDevice.replaceSync(`
  ${coveredScreen} { display: flex !important }
  /* Each view, since an animation may have made one visible by itself. */
  ${coveredScreen}, ${coveredScreen} * { visibility: hidden !important }
  /* An empty field has no direction yet, but its placeholder has. */
  ::placeholder { unicode-bidi: plaintext }
`);
document.adoptedStyleSheets.push(asOnDevice);
