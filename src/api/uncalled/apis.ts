// The app doesn't use this file. README.md explains why it's here.

import {
  deregisterNotificationToken,
  registerNotificationToken,
} from '../notifications/deviceTokens';
import { requestOauthToken } from '../signIn/oauthToken';
import {
  fetchAuthServices,
  logInWithEmailPassword,
  signupWithEmailPassword,
} from '../signIn/passwordSignIn';
import {
  exchangeAppleToken,
  exchangeGoogleAuthCode,
  exchangeMicrosoftAuthCode,
  exchangeSkoletubeAuthCode,
} from '../signIn/providerSignIn';
import { fetchTenantDetails, fetchTenantLoginMethods } from '../organisations/tenants';
import { fetchWallAccess, updateWallAccess } from '../boards/access';
import { fetchMapThemes, fetchWallpapers } from '../boards/backgrounds';
import { resendCollaborationInvite, searchCollaborators } from '../boards/collaborators';
import { deleteWishComment, updateWishComment } from '../posts/comments';
import {
  fetchContributorIds,
  fetchSurfaceUser,
  reportContributingStatus,
} from '../boards/contributors';
import { createWallSection, fetchWallSections } from '../boards/sections';
import { fetchWall, updateWall } from '../boards/wall';
import { leaveWallRequest } from '../boards/wallOperations';
import { deleteFolder } from '../folders/folders';
import { fetchUserPermissions } from '../people/userPermissions';
import { fetchLink } from './linkRequests';
import { searchTavermund } from './mediaRequests';
import {
  bookmarkWall,
  checkBookmarking,
  deleteCorkel,
  fetchSharedCollections,
  fetchTenantById,
  fetchUserDetails,
  renameFolder,
  unbookmarkWall,
} from './requestVariants';
import { ping } from '../ping';
import { updateUserInfo } from '../people/updateUserInfo';
import { submitContactForm } from '../accounts/contactForm';
import { logInAsUser } from '../signIn/logInAsUser';

/** The service's requests by topic. To use a single one, import it from its own file. */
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
    leaveAsCollaborator: leaveWallRequest,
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
