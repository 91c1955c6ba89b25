import {
  clear,
  clearAllPosts,
  createNewPost,
  createNewPostWithCallback,
  deletePost,
  deletePostAsync,
  loadAllWishes,
  loadAllWishesAsync,
} from '../posts/postRequests';
import { getHostPrefix, updateAddress } from './boardAddress';
import { extractColors, extractPreviewColors, getBGColor, getFGColor } from './boardColors';
import {
  archiveCorkel,
  deleteCorkel,
  deleteCorkelAsync,
  toggleArchiveCorkel,
  unarchiveCorkel,
} from './boardRequests';
import { elapsedTime, getTruncatedBuilderName } from './boardTexts';
import { getRequestAccessUri, openCorkel, openCorkelURL, openRequestAccess } from './openCorkel';
import {
  isCorkelWritable,
  isTenanted,
  isUserAdmin,
  isUserContributor,
  isUserGuest,
} from './rights';
import { checkIfUploadExceedsMaxQuota, getMaxWallUploadSize, showUploadAlert } from './uploadLimit';

/** The older screens' helpers around one board. None of them needs `this`. */
export const Corkel = {
  getHostPrefix,

  loadAllWishes,
  loadAllWishesAsync,
  deletePost,
  deletePostAsync,
  deleteCorkel,
  deleteCorkelAsync,
  toggleArchiveCorkel,
  archiveCorkel,
  unarchiveCorkel,
  /** Only what JSON can hold survives. */
  deepClone: <Value>(value: Value): Value => JSON.parse(JSON.stringify(value)),
  createNewPost,
  createNewPostWithCallback,

  extractColors,
  extractPreviewColors,
  updateAddress,
  clearAllPosts,
  clear,

  isCorkelWritable,
  isUserAdmin,
  isUserContributor,
  isUserGuest,

  openCorkelURL,
  openCorkel,
  openRequestAccess,

  elapsedTime,
  getBGColor,
  getFGColor,
  getTruncatedBuilderName,
  isTenanted,
  get requestAccessUri() {
    return getRequestAccessUri();
  },

  checkIfUploadExceedsMaxQuota,
  showUploadAlert,
  getMaxWallUploadSize,
};
