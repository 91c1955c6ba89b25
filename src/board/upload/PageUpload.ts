import { getDocumentAsync } from 'expo-document-picker';
import { getMaxWallUploadSize } from '@/api/boards/uploadLimit';
import { type PickedFile, uploadFile } from '@/attachments/uploadFile';
import { RequestClass } from '@/core/requests/RequestClass';
import { createHostedValue } from '@/ui/createHostedValue';
import type { CorkelScreen } from '../CorkelScreen';

/** How long the progress is still seen once the upload has ended. */
const farewell = 1000;

/** Lets somebody choose a file for the board's page, and uploads it under the eyes of the person. */
export class PageUpload {
  /** From 0 to 1. Only the box follows it: the whole board drawn anew for each step would slow the upload down. */
  readonly progress = createHostedValue(0);
  private hiding?: ReturnType<typeof setTimeout>;

  constructor(private readonly screen: CorkelScreen) {}

  get isShown() {
    const { isUploading, showUploadView } = this.screen.state;
    return isUploading && showUploadView;
  }

  showDocumentPicker = async () => {
    const { screen } = this;
    screen.page.current?.dismissKeyboard();
    screen.stored.set({ showUploadView: true });
    try {
      const { assets } = await getDocumentAsync({ base64: false });
      const [file] = assets ?? [];
      if (file) await this.upload(file);
    } catch (error) {
      console.warn('[CorkelScreen] Showing media error:', error);
      if (!screen.isUnmounted) void RequestClass.alert(error);
    }
  };

  close = () => {
    clearTimeout(this.hiding);
    this.hiding = setTimeout(() => this.screen.stored.set({ isUploading: false }), farewell);
  };

  private async upload(file: PickedFile) {
    const { screen } = this;
    clearTimeout(this.hiding);
    this.setAttachment('placeholder');
    this.progress.set(0);
    screen.stored.set({ isUploading: true });
    try {
      const maxFileSize = getMaxWallUploadSize(screen.board);
      const onProgress = this.progress.set;
      this.setAttachment(await uploadFile(file, { maxFileSize, onProgress }));
    } catch (error) {
      this.setAttachment(null);
      throw error;
    } finally {
      this.close();
    }
  }

  private setAttachment(attachment: string | null) {
    const { postAttributes } = this.screen.state;
    this.screen.stored.set({ postAttributes: { ...postAttributes, attachment } });
  }
}
