import type { DisplayAttributes } from './displayAttributes';

export type AttachmentContent =
  | { type: 'none' }
  | { type: 'image'; source: 'instagram' | 'others' }
  | { type: 'video'; source: 'youtube' | 'others'; duration?: number }
  | { type: 'audio'; source: 'spotify' | 'others'; duration?: number }
  | { type: 'corkel'; username: string }
  | { type: 'link'; domain: string }
  | { type: 'file'; extension: string; size?: string }
  | { type: 'document'; documentType: string; extension: string };

/** Returns an attachment's type, with the details for its label, such as a video's duration. */
export function classifyAttachmentContent(attributes?: DisplayAttributes): AttachmentContent {
  if (!attributes) return { type: 'none' };
  const { content_subcategory: subcategory, extension, metadata } = attributes;
  const { provider_name: provider, url } = attributes;
  const matchProvider = <Name extends string>(name: Name) =>
    provider?.toLowerCase?.() === name ? name : 'others';

  switch (attributes.content_category) {
    case 'photo':
      return { type: 'image', source: matchProvider('instagram') };
    case 'video':
      return { type: 'video', source: matchProvider('youtube'), duration: metadata.duration };
    case 'audio':
      return { type: 'audio', source: matchProvider('spotify'), duration: metadata.duration };
    case 'page':
      if (subcategory === 'corkel') return { type: 'corkel', username: provider };
      return { type: 'link', domain: getDomain(url) || provider };
    case 'file':
      return { type: 'file', extension, size: metadata.pretty_size };
    case 'document':
      return { type: 'document', documentType: subcategory, extension };
    default:
      return { type: 'none' };
  }
}

export function getDomain(url: string): string {
  const host = URL.canParse(url) ? new URL(url).hostname : url.replace(/^https?:\/\//, '');
  return host.replace(/^www\./, '');
}

/** How phones name recordings and films: with a UUID, a number or the date, such as "VID-20261230-WA0003". */
const generatedName =
  /[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}|^([a-z]{3}[ -]?)?\d{8}[\d -]*(WA\d+)?$/i;

/** Suggests a caption for an attachment that the user has just added. */
export function inferAttachmentCaption(attributes?: DisplayAttributes): string {
  if (!attributes || attributes.content_category === 'photo') return '';
  const { content_category: category, metadata } = attributes;
  const isMedia = category === 'video' || category === 'audio';
  const title = isMedia && generatedName.test(attributes.title) ? '' : attributes.title;
  return category === 'audio' ? [title, metadata.artist].filter(Boolean).join(' – ') : title;
}

/** Formats a number of seconds: 65 becomes "1:05". */
export function stringifyDuration(value: unknown): string | null {
  if (typeof value !== 'number') return null;
  const seconds = Math.ceil(value);
  const hours = Math.floor(seconds / 3600);
  const parts = [Math.floor(seconds / 60) % 60, seconds % 60];
  return (hours > 0 ? [hours, ...parts] : parts)
    .map((part, index) => (index > 0 ? String(part).padStart(2, '0') : part))
    .join(':');
}
