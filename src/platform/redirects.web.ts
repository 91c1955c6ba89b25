/** A browser shows no script where a redirect leads. The gateway drops the headers in its place. */
export const redirectMode: RequestRedirect = 'follow';
