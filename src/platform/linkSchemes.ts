/**
 * Whether the app may show a URL as a page. Check the URLs in the service's responses with this, because they can have
 * any scheme.
 */
export const isWebAddress = (address: string) => /^https?:\/\//i.test(address);

/** Whether the system may open a URL. With other schemes, a link could start any installed app. */
export const canOpenExternally = (address: string) =>
  isWebAddress(address) || /^(mailto|tel):/i.test(address);
