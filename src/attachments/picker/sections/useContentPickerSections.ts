import { useTranslation } from '@/i18n/IntlProvider';
import type { ContentPickerSearchProvider } from '../providers/searchProvider';
import type { ContentPickerSection } from './contentPickerSection';
import { useContentPickerClipboardSection } from './useContentPickerClipboardSection';

/** Returns the picker's sections, which list everything that the user can attach. */
export function useContentPickerSections(
  searchProviders: ContentPickerSearchProvider[],
  isObservingClipboard: boolean,
): ContentPickerSection[] {
  const { __ } = useTranslation();
  const clipboardSection = useContentPickerClipboardSection(isObservingClipboard);

  return [
    clipboardSection,
    {
      id: 'attachment',
      type: { kind: 'normal', color: 'purple' },
      items: [
        { id: 'corkel', icon: 'corkel', title: __('Corkel') },
        { id: 'files', icon: 'upload', title: __('Documents and Files') },
        { id: 'link', icon: 'link', title: __('Link') },
      ],
    },
    {
      id: 'interactiveAttachment',
      type: { kind: 'normal', color: 'green' },
      items: [
        { id: 'poll', icon: 'poll', title: __('Poll') },
        { id: 'cantDraw', icon: 'sparkles', title: __("I can't Draw") },
      ],
    },
    {
      id: 'production',
      type: { kind: 'normal', color: 'blue' },
      items: [
        { id: 'library', icon: 'photo_video', title: __('Photo and Video Library') },
        { id: 'camera', icon: 'camera', title: __('Camera') },
        { id: 'video', icon: 'video', title: __('Video Recorder') },
        { id: 'audio', icon: 'microphone', title: __('Audio Recorder') },
        { id: 'drawing', icon: 'draw', title: __('Drawing') },
      ],
    },
    {
      id: 'search',
      type: { kind: 'normal', color: 'orange' },
      items: [
        ...searchProviders.map(({ id, icon, title }) => ({ id, icon, title })),
        { id: 'location', icon: 'location', title: __('Location') },
      ],
    },
  ];
}
