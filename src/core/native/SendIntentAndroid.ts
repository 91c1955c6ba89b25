import { requireOptionalNativeModule } from 'expo-modules-core';
import { openDownloads, openInBrowser, openExternally } from '@/platform/links';
import { shareFile, shareText } from '@/platform/shareSheet';

type Outcome = void | Promise<void>;

type SendIntentModule = {
  TEXT_PLAIN: string;
  TEXT_HTML: string;
  send: (text: string, title: string, type: string) => Outcome;
  sendImageWithUri: (uri: string, headers: Record<string, string>, title: string) => Outcome;
  sendImageWithLocalPath: (localPath: string, title: string) => Outcome;
  sendImageWithBase64: (base64: string, title: string) => Outcome;
  sendPdfWithLocalPath: (localPath: string, title: string) => Outcome;
  forceOpenExternalURL: (url: string, isKindle: boolean) => Outcome;
  forceOpenInternalURL: (url: string) => Outcome;
  openDownloadsFolder: () => Outcome;
};

const sendIntent: SendIntentModule = requireOptionalNativeModule('SendIntentAndroid') ?? {
  TEXT_PLAIN: 'text/plain',
  TEXT_HTML: 'text/html',
  send: shareText,
  sendImageWithUri: (uri, _headers, title) => shareText(uri, title),
  sendImageWithLocalPath: shareFile,
  sendImageWithBase64: (base64, title) => shareFile(`data:image/jpeg;base64,${base64}`, title),
  sendPdfWithLocalPath: shareFile,
  forceOpenExternalURL: openInBrowser,
  forceOpenInternalURL: openExternally,
  openDownloadsFolder: openDownloads,
};

type Text = { text?: string; title?: string; type?: string };
type Image = {
  uri?: string;
  headers?: Record<string, string>;
  localPath?: string;
  base64?: string;
  title?: string;
};

/** Shares text and files with other apps, and opens links in them. */
export const SendIntentAndroid = {
  TEXT_PLAIN: sendIntent.TEXT_PLAIN,
  TEXT_HTML: sendIntent.TEXT_HTML,

  send: ({ text = '', title = '', type = 'text/plain' }: Text): Outcome =>
    sendIntent.send(text, title, type),

  sendImage({ uri, headers = {}, localPath, base64, title = '' }: Image): Outcome {
    if (uri) return sendIntent.sendImageWithUri(uri, headers, title);
    if (localPath) return sendIntent.sendImageWithLocalPath(localPath, title);
    if (base64) return sendIntent.sendImageWithBase64(base64, title);
  },

  sendPdf({ localPath, title = '' }: { localPath?: string; title?: string }): Outcome {
    if (localPath) return sendIntent.sendPdfWithLocalPath(localPath, title);
  },

  forceOpenExternalURL(url: string, isKindle = false): Outcome {
    return sendIntent.forceOpenExternalURL(url, isKindle);
  },

  forceOpenInternalURL(url: string): Outcome {
    return sendIntent.forceOpenInternalURL(url);
  },

  openDownloadsFolder: (): Outcome => sendIntent.openDownloadsFolder(),
};
