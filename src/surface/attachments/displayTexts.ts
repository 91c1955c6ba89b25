import { filesize } from 'filesize';
import type { Link } from './Link';
import { LinkHelpers } from './LinkHelpers';

/**
 * Returns the title for display, without the file extension. Empty for photo files, whose title is only the file name.
 */
export function makeTitle(link: Link): string {
  const { title, extension } = link;
  if (!title || (LinkHelpers.isPhoto(link) && LinkHelpers.isStatic(link))) return '';
  const ending = `.${extension}`.toLowerCase();
  if (!extension || !title.toLowerCase().endsWith(ending)) return title;
  return title.slice(0, -ending.length).replaceAll('_', ' ').replace(/\s+/g, ' ');
}

/** Returns one line about the content, such as "2 MB zip file". */
export function makeDescription(link: Link): string {
  const { extension, description, metadata, size } = link;
  if (LinkHelpers.isFile(link)) return `${formatFileSize(size ?? 0)} ${extension ?? ''} file`;
  if (!LinkHelpers.isStatic(link)) {
    const author = LinkHelpers.firstAuthorName(link);
    return description || (author && `by ${author}`);
  }
  if (LinkHelpers.isAudio(link) || LinkHelpers.isVideo(link)) {
    const duration = Number(metadata?.duration);
    return duration ? `${humanizeDuration(duration)} ${link.content_category}` : '';
  }
  return LinkHelpers.isDocument(link) ? getDocumentKind(link) : '';
}

function getDocumentKind(link: Link): string {
  const extension = (link.extension ?? '').toUpperCase();
  if (LinkHelpers.isCode(link)) return `${extension} code`;
  if (LinkHelpers.isPdf(link)) return 'PDF document';
  if (LinkHelpers.isWordDocument(link)) return 'Word document';
  if (LinkHelpers.isPowerpointPresentation(link)) return 'Powerpoint presentation';
  if (LinkHelpers.isExcelSpreadsheet(link)) return 'Excel spreadsheet';
  return `${extension} document`;
}

export const makeProviderName = (link: Link): string =>
  LinkHelpers.isCorkel(link) ? LinkHelpers.firstAuthorName(link) || 'Corkel' : link.provider_name;

export const formatFileSize = (bytes: number) => filesize(bytes, { round: 0 });

/** Formats a number of seconds: 65 becomes "01:05". */
function humanizeDuration(seconds: number): string {
  const hours = Math.floor(seconds / 3600);
  const minutes = Math.floor((seconds % 3600) / 60);
  return [...(hours > 0 ? [hours] : []), minutes, seconds % 60]
    .map((part) => (part < 10 ? `0${part}` : part))
    .join(':');
}
