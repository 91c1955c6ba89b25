/** The app follows redirects itself, because the system would also send secret headers to foreign hosts. */
export const redirectMode: RequestRedirect = 'manual';
