import { hostUrl } from '@/core/connection/hostUrl';
import { isServiceHost } from '@/core/connection/isServiceHost';
import { failureText } from '@/core/failureText';
import { SendIntentAndroid } from '@/core/native/SendIntentAndroid';
import { AuthScreenType } from '@/core/navigation/authScreens';
import { waitForNavigation } from '@/core/navigation/service';
import { showMessage } from '@/core/requests/alerts';
import { Settings } from '@/core/Settings';
import { authenticateSkoletube } from '@/core/store/appActions';
import { getStore } from '@/core/store/store';
import { whileSameUser } from '@/core/whileSameScreen';
import { __ } from '@/i18n/runtime';
import { configuration } from '@/platform/configuration';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import { showInternalWebView } from '@/ui/webView/outsideLinks';
import { evaluateUrl } from './evaluateUrl';
import { Result } from './linkEvaluation';
import { extractAcceptInviteData } from './extractAcceptInviteData';
import { getUrlType, UrlType } from './getUrlType';
import {
  isSignedIn,
  openAuthScreen,
  openDashboardScreen,
  openJoinByQRCode,
  openRequestAccess,
} from './linkScreens';
import { openLinkedCorkel } from './openLinkedCorkel';
import { awaitUnlessCancelled } from './awaitUnlessCancelled';
import { openDevMenuCustomServer } from './openDevMenuCustomServer';
import { openProfileScreen } from './openProfileScreen';
import { openUrl } from './openUrl';
import { waitForSignInEnd } from './waitForSignInEnd';

/**
 * Opens the screen for a link from outside the app. Don't call this directly: `handleLink` also handles expired
 * sessions.
 */
export async function openURL(url: string): Promise<void> {
  // A link that launches the app arrives before the app can open screens, so wait until it can.
  await waitForNavigation();
  const type = getUrlType(url);
  // On Kindles, signing in with Google continues with this link, so the sign-in can't end before the link is opened.
  if (type !== UrlType.KINDLE_LOGIN) await waitForSignInEnd();
  switch (type) {
    case UrlType.ACCEPT_INVITE:
      return extractAcceptInviteData(url);
    case UrlType.DELETE_ACCOUNT:
      return openUrl(url);
    case UrlType.HOME:
      // Any URL without a path has the type HOME, even if it leads to another site. Open the dashboard only for the
      // service's own home page and for links such as "corkel://home", which can only lead to this app.
      return isServiceHost(url) || /^corkel:/i.test(url) ? openDashboardScreen() : openUrl(url);
    case UrlType.RESET_PASSWORD:
      return showInternalWebView(url);
    case UrlType.KINDLE_LOGIN:
      return SendIntentAndroid.forceOpenExternalURL(url, Settings.isKindle());
    case UrlType.SKOLETUBE_LOGIN:
      return handleSkoletubeLogin(url);
    case UrlType.HELP_DOCS:
      return openUrl(`${configuration.helpUrl}/`);
    default:
      return handleAppUrl(url);
  }
}

/** Signs in with the key at the end of the link. Asks signed-in users first, because anyone can send such a link. */
function handleSkoletubeLogin(url: string): void {
  const key = url.slice(url.lastIndexOf('=') + 1);
  if (!key) return;
  const signIn = () => getStore().dispatch(authenticateSkoletube({ key, tenantId: 1 }));
  if (!isSignedIn()) return void signIn();
  AlertModule.showAlert({
    title: __('You are already logged in'),
    message: __('Looks like you followed a login or signup link, but you are already logged in.'),
    buttons: [{ title: __('Continue'), onPress: signIn }, { title: __('Cancel') }],
  });
}

/** Opens a link to a board, a post, a user or a page of the service. Any other link opens outside the app. */
export async function handleAppUrl(url: string): Promise<void> {
  const wait = whileSameUser;
  const evaluation = await wait(awaitUnlessCancelled(evaluateUrl(url), { showSpinner: true }));
  if (!evaluation) return;
  const { result, extra = {} } = evaluation;
  if (extra.failure) return showMessage(failureText(extra.failure));
  switch (result) {
    case Result.CORKEL:
    case Result.INACCESSIBLE_CORKEL:
    case Result.WISH:
      return openLinkedCorkel({ url: extra.uri, postToExpand: extra.wishId, wait });
    case Result.AUTH_LOGIN:
      return openAuthScreen(AuthScreenType.PERSONAL_LOGIN);
    case Result.AUTH_SIGNUP:
      return openAuthScreen(AuthScreenType.PERSONAL_SIGNUP);
    case Result.PROFILE:
      // On another site, this username may belong to a different user, so open the profile outside the app.
      if (!isServiceHost(url)) return openUrl(url);
      return openProfileScreen(extra.username!, hostUrl(new URL(url).host));
    case Result.APPROVE_REQUEST_ACCESS:
      return openRequestAccess(url);
    case Result.JOIN_BY_QR:
      return openJoinByQRCode();
    case Result.AUTH_DASHBOARD:
      return openDashboardScreen(extra.librarySlug);
    case Result.DEV_MENU_CUSTOM_SERVER:
      return openDevMenuCustomServer(extra);
    case Result.DEVELOPMENT_CLIENT:
      return;
    default:
      return openUrl(url);
  }
}
