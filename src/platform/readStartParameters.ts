import type { SharedDataEntry } from './shareExtensionTypes';

/** The parameters that a development build reads from its URL in the browser. Phones and tablets have none. */
export type StartParameters = {
  /** "ios" simulates an iOS device. */
  device?: string;
  /** A link to open, as if it had launched the app. */
  open?: string;
  locale?: string;
  /** Shows a gallery of components, such as the design kit, instead of the app. */
  gallery?: string;
  /** "phone" simulates a phone's system bars and keyboard, to show what they cover. */
  plays?: string;
  /** Feature flags by name, as in "webLogin:off". */
  capabilities?: Record<string, boolean>;
  /** Opens the share screen as if another app had shared this: "share=Buy milk&shareFile=/favicon.ico". */
  shared?: SharedDataEntry[];
};

export function readStartParameters(search: string): StartParameters {
  const query = new URLSearchParams(search);
  const flags = query.get('capabilities')?.split(',').filter(Boolean) ?? [];
  const shared = [...query].flatMap(([name, value]) => parseSharedEntry(name, value) ?? []);
  return {
    device: query.get('device') ?? undefined,
    open: query.get('open') ?? undefined,
    locale: query.get('locale') ?? undefined,
    gallery: query.get('gallery') ?? undefined,
    plays: query.get('plays') ?? undefined,
    capabilities: Object.fromEntries(
      flags.map((flag) => [flag.replace(/:(on|off)$/, ''), !flag.endsWith(':off')]),
    ),
    shared: shared.length > 0 ? shared : undefined,
  };
}

function parseSharedEntry(name: string, value: string): SharedDataEntry | undefined {
  if (name === 'share') return { type: 'text/plain', value };
  // Use this type for all files. With "text/plain", the app would share the file's URL instead of the file.
  if (name === 'shareFile') return { type: 'application/octet-stream', value };
  return undefined;
}
