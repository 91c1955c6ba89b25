import { useCustomUpload } from '@/attachments/useCustomUpload';
import { useTranslation } from '@/i18n/IntlProvider';
import type { DisplayAttributes } from '@/surface/attachments/displayAttributes';
import { useKeptState } from '../keptState';
import { SettingsNotifications, showSettingsFailure } from '../messages';
import { useGetDisplayAttributes } from '../upload/useGetDisplayAttributes';
import type { UploadMedia } from '../upload/useUploadMedia';
import type { CustomMediaSource } from './CustomSection';

/** The window in which a picture is made or found. */
export const CustomSectionPanel = {
  None: 'none',
  Canvas: 'canvas',
  Link: 'link',
  ImageSearch: 'search',
  GifSearch: 'gif',
} as const;
export type CustomSectionPanel = (typeof CustomSectionPanel)[keyof typeof CustomSectionPanel];

type CustomPictureOptions = {
  /** Tells apart what is kept for one picker and for another. */
  name: string;
  uploadMedia: UploadMedia;
  cancelUploadMedia: () => void;
  /** Gets the picture that was asked for last, once it is known. */
  onChoose: (picture: DisplayAttributes) => void;
};

export type CustomPicture = ReturnType<typeof useCustomPicture>;

let count = 0;

/** A picture of somebody's own, from its source to what the service knows of it. */
export function useCustomPicture({
  name,
  uploadMedia,
  cancelUploadMedia,
  onChoose,
}: CustomPictureOptions) {
  const { __ } = useTranslation();
  const { getDisplayAttributes } = useGetDisplayAttributes();
  const [openPanel, setOpenPanel] = useKeptState<CustomSectionPanel>(`${name}.panel`, 'none');
  // Only the newest choice counts: whatever takes longer than that finds another number here.
  const [choice, setChoice, getChoice] = useKeptState<number | null>(`${name}.choice`, null);

  function begin() {
    count += 1;
    setChoice(count);
    return count;
  }

  async function chooseUrl(url: string) {
    const own = begin();
    try {
      const picture = await getDisplayAttributes(url);
      if (getChoice() !== own) return;
      if (picture.is_fallback) throw new Error('The address has no picture');
      onChoose(picture);
    } catch (error) {
      console.warn('[useCustomPicture] Failed to describe the picture:', error);
      if (getChoice() === own) showSettingsFailure(error);
    }
    if (getChoice() === own) setChoice(null);
  }

  const { cameraUpload, galleryUpload } = useCustomUpload({
    onStartUploadMedia: begin,
    async onUploadMedia(file) {
      const own = getChoice();
      const url = await uploadMedia(file);
      if (getChoice() !== own) return undefined;
      if (!url) setChoice(null);
      return url;
    },
    onCustomUploadSuccess: (url) => void chooseUrl(url),
    onCustomUploadFail() {
      setChoice(null);
      SettingsNotifications.show({ text: __('Failed to upload'), icon: 'warning' });
    },
  });

  const answers: Record<CustomMediaSource, () => void> = {
    upload: () => void galleryUpload(),
    camera: () => void cameraUpload(),
    canvas: () => setOpenPanel(CustomSectionPanel.Canvas),
    link: () => setOpenPanel(CustomSectionPanel.Link),
    image: () => setOpenPanel(CustomSectionPanel.ImageSearch),
    gif: () => setOpenPanel(CustomSectionPanel.GifSearch),
  };

  return {
    isCustomMediaUploading: choice !== null,
    pressSource: (source: CustomMediaSource) => answers[source](),
    openPanel,
    closePanel: () => setOpenPanel(CustomSectionPanel.None),
    chooseUrl,
    /** For whoever chooses something else meanwhile. */
    cancel() {
      if (getChoice() == null) return;
      cancelUploadMedia();
      setChoice(null);
    },
  };
}
