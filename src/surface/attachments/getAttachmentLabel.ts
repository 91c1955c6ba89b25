import { stringifyDuration, type AttachmentContent } from './attachmentContent';
import type { DisplayAttributes } from './displayAttributes';

/** Returns the label on an attachment's picture, such as "YouTube · 1:05". Empty for most photos. */
export function getAttachmentLabel(
  content: AttachmentContent,
  attributes: DisplayAttributes | undefined,
  __: (text: string) => string,
): string {
  return texts().filter(Boolean).join(' · ');

  function texts(): (string | null | undefined)[] {
    if (!attributes) return [];
    switch (content.type) {
      case 'image':
        return content.source === 'others' ? [] : [attributes.provider_name];
      case 'video':
        return [
          content.source === 'youtube' ? 'YouTube' : __('Video'),
          stringifyDuration(content.duration),
        ];
      case 'audio':
        return [
          content.source === 'spotify' ? 'Spotify' : __('Audio'),
          stringifyDuration(content.duration),
        ];
      case 'link':
        return [content.domain];
      case 'corkel':
        return [__('Corkel'), content.username];
      case 'file':
        return [content.extension.toUpperCase(), content.size];
      case 'document':
        return [content.extension.toUpperCase()];
      default:
        return [attributes.provider_name];
    }
  }
}
