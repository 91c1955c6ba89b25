import type { SharedDataEntry } from './shareExtensionTypes';

/** What a development build can be told in its address; a device has no such address. */
export type StartParameters = {
  /** Plays another system: "ios". */
  device?: string;
  /** A link that counts as the one that opened the app. */
  open?: string;
  locale?: string;
  /** Shows some parts of the app by themselves. */
  gallery?: string;
  /** "phone" lays a phone's bars and keyboard over the app, so that one sees what they cover. */
  plays?: string;
  /** Feature flags by name, as in "webLogin:off". */
  capabilities?: Record<string, boolean>;
  /** Opens the share screen, as if another app shared these texts and files: "share=Buy milk&shareFile=/favicon.ico". */
  shared?: SharedDataEntry[];
};

export function readStartParameters(search: string): StartParameters {
  const query = new URLSearchParams(search);
  const flags = query.get('capabilities')?.split(',').filter(Boolean) ?? [];
  const shared = [...query].flatMap(([name, value]) => sharedEntry(name, value) ?? []);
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

function sharedEntry(name: string, value: string): SharedDataEntry | undefined {
  if (name === 'share') return { type: 'text/plain', value };
  // Whatever the file holds: the address of a text file must not be taken for a shared text.
  if (name === 'shareFile') return { type: 'application/octet-stream', value };
  return undefined;
}
