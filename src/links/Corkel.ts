import {
  clear,
  clearAllPosts,
  createNewPost,
  createNewPostWithCallback,
  deletePost,
  deletePostAsync,
  loadAllWishes,
  loadAllWishesAsync,
} from '@/api/posts/postRequests';
import { getHostPrefix, updateAddress } from '@/api/boards/boardAddress';
import {
  extractColors,
  extractPreviewColors,
  getBGColor,
  getFGColor,
} from '@/api/boards/boardColors';
import {
  archiveCorkel,
  deleteCorkel,
  deleteCorkelAsync,
  toggleArchiveCorkel,
  unarchiveCorkel,
} from '@/api/boards/boardRequests';
import { elapsedTime, getTruncatedBuilderName } from '@/api/boards/boardTexts';
import {
  isCorkelWritable,
  isTenanted,
  isUserAdmin,
  isUserContributor,
  isUserGuest,
} from '@/api/boards/rights';
import {
  checkIfUploadExceedsMaxQuota,
  getMaxWallUploadSize,
  showUploadAlert,
} from '@/api/boards/uploadLimit';
import {
  getRequestAccessUri,
  openCorkel,
  openCorkelURL,
  openRequestAccess,
} from './legacyOpenCorkel';

/** Board functions for older screens. Don't use this object in new code. */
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
  /** Copies only what JSON supports: dates become strings, and functions are left out. */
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
