/** The app follows redirects itself, because the system would send the same headers to any host. */
export const redirectMode: RequestRedirect = 'manual';
