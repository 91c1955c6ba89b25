import { useCustomUpload } from '@/attachments/useCustomUpload';
import { useTranslation } from '@/i18n/IntlProvider';
import type { DisplayAttributes } from '@/surface/attachments/displayAttributes';
import { usePreservedState } from '../preservedState';
import { SettingsNotifications, showSettingsFailure } from '../settingsAlerts';
import { useGetDisplayAttributes } from '../upload/useGetDisplayAttributes';
import type { UploadMedia } from '../upload/useUploadMedia';
import type { CustomMediaSource } from './CustomSection';

/** The panels in which the user can draw or find a custom picture. */
export const CustomSectionPanel = {
  None: 'none',
  Canvas: 'canvas',
  Link: 'link',
  ImageSearch: 'search',
  GifSearch: 'gif',
} as const;
export type CustomSectionPanel = (typeof CustomSectionPanel)[keyof typeof CustomSectionPanel];

/** Returns whether the user is drawing a picture, for example for the board's icon. */
export const isDrawingPicture = (preservedValues: Record<string, unknown>) =>
  Object.entries(preservedValues).some(
    ([key, value]) => key.endsWith('.panel') && value === CustomSectionPanel.Canvas,
  );

type CustomPictureOptions = {
  /** A unique prefix for the keys of `usePreservedState`. */
  name: string;
  uploadMedia: UploadMedia;
  cancelUploadMedia: () => void;
  /** Called when the chosen picture has loaded, unless the user has chosen another one in the meantime. */
  onChoose: (picture: DisplayAttributes) => void;
};

export type CustomPicturePicker = ReturnType<typeof useCustomPicture>;

/** Lets the user choose a custom picture, uploads it if necessary, and loads its attributes. */
export function useCustomPicture({
  name,
  uploadMedia,
  cancelUploadMedia,
  onChoose,
}: CustomPictureOptions) {
  const { __ } = useTranslation();
  const { getDisplayAttributes } = useGetDisplayAttributes();
  const [openPanel, setOpenPanel] = usePreservedState<CustomSectionPanel>(`${name}.panel`, 'none');
  // Identifies the picture that is loading, or null if there is none. If this has changed by the time a picture has
  // loaded, the user has chosen another one, so ignore the older picture.
  const [choice, setChoice, getChoice] = usePreservedState<symbol | null>(`${name}.choice`, null);

  function startChoice() {
    const newChoice = Symbol();
    setChoice(newChoice);
    return newChoice;
  }

  async function chooseUrl(url: string) {
    const ownChoice = startChoice();
    try {
      const picture = await getDisplayAttributes(url);
      if (getChoice() !== ownChoice) return;
      // A fallback means that there is no picture at this URL.
      if (picture.is_fallback) showSettingsFailure();
      else onChoose(picture);
    } catch (error) {
      console.warn('[useCustomPicture] Failed to load the picture:', error);
      if (getChoice() !== ownChoice) return;
      showSettingsFailure(error);
    }
    setChoice(null);
  }

  const { cameraUpload, galleryUpload } = useCustomUpload({
    onStartUploadMedia: startChoice,
    async onUploadMedia(file) {
      const ownChoice = getChoice();
      const url = await uploadMedia(file);
      if (getChoice() !== ownChoice) return undefined;
      if (!url) setChoice(null);
      return url;
    },
    onCustomUploadSuccess: (url) => void chooseUrl(url),
    onCustomUploadFail() {
      setChoice(null);
      SettingsNotifications.show({ text: __('Failed to upload'), icon: 'warning' });
    },
  });

  const sourceHandlers: Record<CustomMediaSource, () => void> = {
    upload: () => void galleryUpload(),
    camera: () => void cameraUpload(),
    canvas: () => setOpenPanel(CustomSectionPanel.Canvas),
    link: () => setOpenPanel(CustomSectionPanel.Link),
    image: () => setOpenPanel(CustomSectionPanel.ImageSearch),
    gif: () => setOpenPanel(CustomSectionPanel.GifSearch),
  };

  return {
    isCustomMediaUploading: choice !== null,
    pressSource: (source: CustomMediaSource) => sourceHandlers[source](),
    openPanel,
    closePanel: () => setOpenPanel(CustomSectionPanel.None),
    chooseUrl,
    /** Cancels a picture that is still loading. Call this when the user picks something else. */
    cancel() {
      if (getChoice() === null) return;
      cancelUploadMedia();
      setChoice(null);
    },
  };
}
