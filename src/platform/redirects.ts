/** The app follows redirects itself, since the system would repeat its headers on any host. */
export const redirectMode: RequestRedirect = 'manual';
