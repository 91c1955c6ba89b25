/**
 * On phones, the app follows redirects itself so that it can remove secret headers before they reach another site.
 * Browsers don't let scripts see where a redirect leads, so there the gateway removes the headers.
 */
export const redirectMode: RequestRedirect = 'follow';
