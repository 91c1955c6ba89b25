import { maybeCompleteAuthSession } from 'expo-web-browser';
import { patchNetworkApis } from './network';

patchNetworkApis();

/**
 * Whether this window is a sign-in popup that has returned with its code. Don't start the app here: it would store a
 * signed-out state before the main window closes the popup.
 */
export const isSignInWindow =
  Boolean(window.opener) && maybeCompleteAuthSession().type === 'success';

/**
 * React Navigation hides a covered screen with `display: none`. Its lists would lose their scroll position and render
 * all rows, because a list without a size never seems full. Make the screen invisible instead, as on phones.
 */
const coveredScreen = '[aria-hidden="true"][style*="display: none"]';
const coveredScreenStyles = new CSSStyleSheet();
coveredScreenStyles.replaceSync(`
  ${coveredScreen} { display: flex !important }
  /* Also hide each view inside, because an animation may have made one visible. */
  ${coveredScreen}, ${coveredScreen} * { visibility: hidden !important }
  /* An empty field has no text direction, so use its placeholder's. */
  ::placeholder { unicode-bidi: plaintext }
`);
document.adoptedStyleSheets.push(coveredScreenStyles);
