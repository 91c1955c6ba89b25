import { deregisterNotificationToken, registerNotificationToken } from './auth/deviceTokens';
import { requestOauthToken } from './auth/oauthToken';
import {
  fetchAuthServices,
  logInWithEmailPassword,
  signupWithEmailPassword,
} from './auth/passwordSignIn';
import {
  exchangeAppleToken,
  exchangeGoogleAuthCode,
  exchangeMicrosoftAuthCode,
  exchangeSkoletubeAuthCode,
} from './auth/providerSignIn';
import { fetchUserDetails } from './auth/session';
import { fetchTenantById, fetchTenantDetails, fetchTenantLoginMethods } from './auth/tenants';
import { fetchWallAccess, updateWallAccess } from './corkel/access';
import { fetchMapThemes, fetchWallpapers } from './corkel/backgrounds';
import { bookmarkWall, checkBookmarking, unbookmarkWall } from './corkel/bookmarks';
import {
  leaveAsCollaborator,
  resendCollaborationInvite,
  searchCollaborators,
} from './corkel/collaborators';
import { deleteWishComment, updateWishComment } from './corkel/comments';
import {
  fetchContributorIds,
  fetchSurfaceUser,
  reportContributingStatus,
} from './corkel/contributors';
import { createWallSection, fetchWallSections } from './corkel/sections';
import { fetchWall, updateWall } from './corkel/wall';
import { deleteCorkel, fetchSharedCollections } from './dashboard/boards';
import { deleteFolder, renameFolder } from './dashboard/folders';
import { fetchUserPermissions } from './dashboard/permissions';
import { fetchLink } from './services/links';
import { searchTavermund } from './services/mediaSearch';
import { ping } from './services/ping';
import { updateUserInfo } from './settings';
import { logInAsUser, submitContactForm } from './support';

/** The service's requests by family. Whoever needs a single one imports it from its own file. */
export const apis = {
  auth: {
    deregisterNotificationToken,
    exchangeAppleToken,
    exchangeGoogleAuthCode,
    exchangeMicrosoftAuthCode,
    exchangeSkoletubeAuthCode,
    fetchAuthServices,
    fetchTenantById,
    fetchTenantDetails,
    fetchTenantLoginMethods,
    fetchUserDetails,
    logInWithEmailPassword,
    registerNotificationToken,
    requestOauthToken,
    signupWithEmailPassword,
  },
  dashboard: {
    deleteCorkel,
    deleteFolder,
    fetchSharedCollections,
    fetchUserPermissions,
    renameFolder,
  },
  corkel: {
    bookmarkWall,
    checkBookmarking,
    createWallSection,
    deleteWishComment,
    fetchContributorIds,
    fetchMapThemes,
    fetchSurfaceUser,
    fetchWall,
    fetchWallAccess,
    fetchWallSections,
    fetchWallpapers,
    leaveAsCollaborator,
    reportContributingStatus,
    resendCollaborationInvite,
    searchCollaborators,
    unbookmarkWall,
    updateWall,
    updateWallAccess,
    updateWishComment,
  },
  services: { fetchLink, ping, searchTavermund },
  settings: { updateUserInfo },
  support: { logInAsUser, submitContactForm },
};
