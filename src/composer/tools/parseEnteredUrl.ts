const parsed = (text: string) => (URL.canParse(text) ? new URL(text) : undefined);

/** Without this check, "school.test:8080/plan" would be parsed with its host as the scheme. */
const startsWithHostAndPort = /^\s*(localhost|[^\s/:?#]+\.[^\s/:?#]+):\d+(?![^/?#\s])/i;

/**
 * Returns the complete URL, even if the user has typed it without a scheme. Returns undefined if the text isn't a URL.
 */
export const parseEnteredUrl = (text: string): string | undefined =>
  ((!startsWithHostAndPort.test(text) && parsed(text)) || parsed(`https://${text}`))?.href;

export const verifyUrl = (text: string): boolean => parseEnteredUrl(text) !== undefined;
