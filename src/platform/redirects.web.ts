/** In browsers, scripts can't see where a redirect leads, so the gateway removes the headers instead. */
export const redirectMode: RequestRedirect = 'follow';
