import { configuration } from '@/platform/configuration';
import type { Link } from './Link';

/** All fields are optional, because the functions below also accept `DisplayAttributes`, which lack some of them. */
type LinkLike = Partial<
  Pick<
    Link,
    | 'content_type'
    | 'content_category'
    | 'content_subcategory'
    | 'extension'
    | 'provider_name'
    | 'amp_url'
    | 'authors'
  >
>;
type Predicate = (link: LinkLike) => boolean;

const isOfCategory =
  (category: string): Predicate =>
  (link) =>
    link.content_category === category;

const isOfSubcategory =
  (subcategory: string): Predicate =>
  (link) =>
    link.content_subcategory === subcategory;

const endsIn =
  (...extensions: string[]): Predicate =>
  ({ extension }) =>
    extensions.includes(extension ?? '');

const isFrom =
  (...providers: string[]): Predicate =>
  ({ provider_name: name }) =>
    providers.includes(name?.toLowerCase() ?? '');

const isPhoto = isOfCategory('photo');
const isFile = isOfCategory('file');
const isAudio = isOfCategory('audio');
const isVideo = isOfCategory('video');
const isDocument = isOfCategory('document');
const isPage = isOfCategory('page');
const isCode = isOfSubcategory('code');
const isText = isOfSubcategory('text');
const isCorkel = isOfSubcategory('corkel');
const isUploaded = isFrom('corkel drive');

/**
 * Functions that check what kind of content a link leads to. All comparisons are case-sensitive, except those of
 * provider names.
 */
export const LinkHelpers = {
  /** Whether the link leads to a file instead of a web page. */
  isStatic: ((link) => link.content_type !== 'text/html') satisfies Predicate,
  isPhoto,
  isFile,
  isAudio,
  isVideo,
  isDocument,
  isWordDocument: endsIn('doc', 'docx', 'dot', 'dotx', 'docm', 'dotm'),
  // prettier-ignore
  isPowerpointPresentation: endsIn('ppt', 'pptx', 'ppam', 'potx', 'pps', 'ppsx', 'ppsm', 'pptm'),
  isExcelSpreadsheet: endsIn('xls', 'xlsx', 'xlsm', 'xlsb'),
  isPdf: isOfSubcategory('pdf'),
  isCode,
  isText,
  isPlainText: ((link) => isCode(link) || isText(link)) satisfies Predicate,
  isPage,
  isAmpablePage: ((link) => isPage(link) && Boolean(link.amp_url)) satisfies Predicate,
  firstAuthorName: ({ authors }: LinkLike) => authors?.[0]?.name ?? '',
  isCorkel,
  isCorkelWall: ((link) =>
    isCorkel(link) && Boolean(link.provider_name) && !isFrom('corkel')(link)) satisfies Predicate,
  isSlideshow: isOfSubcategory('slideshow'),
  isYoutube: isFrom('youtube'),
  isSpotify: isFrom('spotify'),
  isInstagram: isFrom('instagram'),
  isGoogleDoc: isFrom('google docs', configuration.googleDocsHost),
  isUploadedAudio: ((link) => isAudio(link) && isUploaded(link)) satisfies Predicate,
  isUploadedVideo: ((link) => isVideo(link) && isUploaded(link)) satisfies Predicate,
};
