/** The address that somebody typed, without the blanks and line breaks that came along from where it was copied. */
export function enteredAddress(text: string): string | undefined {
  const address = text.replace(/\s/g, '');
  return URL.canParse(address) ? new URL(address).href : undefined;
}
