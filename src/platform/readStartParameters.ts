/** What a development build can be told in its address; a device has no such address. */
export type StartParameters = {
  /** Plays another system: "ios". */
  device?: string;
  /** A link that counts as the one that opened the app. */
  open?: string;
  locale?: string;
  /** Shows some parts of the app by themselves. */
  gallery?: string;
  /** Feature flags by name, as in "webLogin:off". */
  capabilities?: Record<string, boolean>;
};

export function readStartParameters(search: string): StartParameters {
  const query = new URLSearchParams(search);
  const flags = query.get('capabilities')?.split(',').filter(Boolean) ?? [];
  return {
    device: query.get('device') ?? undefined,
    open: query.get('open') ?? undefined,
    locale: query.get('locale') ?? undefined,
    gallery: query.get('gallery') ?? undefined,
    capabilities: Object.fromEntries(
      flags.map((flag) => [flag.replace(/:(on|off)$/, ''), !flag.endsWith(':off')]),
    ),
  };
}
