const parsed = (text: string) => (URL.canParse(text) ? new URL(text) : undefined);

/** "school.test:8080/plan" would parse with its host as the scheme. */
const startsWithHostAndPort = /^\s*(localhost|[^\s/:?#]+\.[^\s/:?#]+):\d+(?![^/?#\s])/i;

/** The address that somebody typed, with or without its scheme. */
export const enteredUrl = (text: string): string | undefined =>
  ((!startsWithHostAndPort.test(text) && parsed(text)) || parsed(`https://${text}`))?.href;

export const verifyUrl = (text: string): boolean => enteredUrl(text) !== undefined;
