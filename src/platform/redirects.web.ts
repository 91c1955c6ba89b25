/** Browsers don't let scripts see where a redirect leads, so the gateway removes the secret headers instead. */
export const redirectMode: RequestRedirect = 'follow';
