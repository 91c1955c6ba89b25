/** The address of a host: a custom server may be written with a scheme of its own. */
export const hostUrl = (host: string) => (/^https?:\/\//i.test(host) ? host : `https://${host}`);
