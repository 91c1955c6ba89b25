import LinkifyIt from 'linkify-it';

export type LinkKinds = { url?: boolean; email?: boolean; phone?: boolean };

type TextPart = { text: string; href?: string };

// Also find links to hosts that end in ".test", which development builds use.
const linkify = new LinkifyIt().add('ftp:', null).add('//', null).tlds('test', true);

/**
 * Characters that separate a web address from the text around it. The library treats symbols, emojis and some
 * punctuation as a part of the address (the last five are Arabic, Urdu and Hindi). It also finds no address directly
 * after a letter, but Japanese, Chinese and Thai have no spaces between words.
 */
const addressSeparators =
  /[«»\u201c-\u2bff\ud800-\udfff、。〈-】（），！：；？\u060c\u061b\u061f\u06d4\u0964]|[^!-\u024f](?=https?:\/\/|www\.)/gi;

/**
 * Words that are too long for an address. Searching them could block the app for seconds, for example if a comment
 * repeats the same address a thousand times without spaces.
 */
const longWord = /(?<!\S)\S{4000,}/g;

/** Whether the match is really two sentences without a space in between, as in "Well done.It was". */
const isMissingSpace = (address: string) => /^[^/?#]*\.[A-Z][a-z]+(?![^/?#])/.test(address);

/** Splits text into links and the plain text between them. */
export function findLinks(text: string, kinds: LinkKinds): TextPart[] {
  const parts: TextPart[] = [];
  const addPlain = (plain: string) =>
    parts.push(...(kinds.phone ? findPhoneNumbers(plain) : [{ text: plain }]));

  const searchedText = text
    .replace(addressSeparators, ' ')
    .replace(longWord, (word) => ' '.repeat(word.length));
  let end = 0;
  for (const match of linkify.match(searchedText) ?? []) {
    const isEmail = match.schema === 'mailto:';
    if (!match.schema && isMissingSpace(match.text)) continue;
    if (match.index > end) addPlain(text.slice(end, match.index));
    end = match.lastIndex;

    const href = match.schema ? match.url : `https://${match.text}`;
    const isRequested = isEmail ? kinds.email : kinds.url;
    parts.push(isRequested ? { text: match.text, href } : { text: match.text });
  }
  if (end < text.length) addPlain(text.slice(end));
  return parts;
}

// Don't start after a digit and a hyphen, as in "ID03-1234-5678". That is the middle of a number that touches a word.
const phonePattern = /(?<![\p{L}\d.,]|\d-)\+?\(?\d[\d ().-]{6,18}\d(?![\p{L}\d])/gu;

const nonPhonePatterns = [
  /^(19|20)\d\d\D|\D(19|20)\d\d$/, // years, dates and ranges of years
  /^\d{1,2}([./-])\d{1,2}\1\d{2,4}( |$)/, // a date, perhaps with a time
  /^\d+\.\d+$/, // 3.14159265
  /^\d{1,3}(\.\d{3})+$|^\d{1,2}( \d{3})+$/, // 10.000.000
  /^97[89][ -]/, // an ISBN
  /^\(?1\d{3} ?- ?1\d{3}$/, // a range of earlier years, as in "Mozart (1756-1791)"
  /^\d?\d\.\d\d ?- ?\d?\d\.\d\d$/, // times, as in 10.30-12.00
];

function isPhoneNumber(text: string) {
  const digits = text.replace(/\D/g, '').length;
  return digits >= 8 && digits <= 15 && !nonPhonePatterns.some((pattern) => pattern.test(text));
}

function findPhoneNumbers(text: string): TextPart[] {
  const parts: TextPart[] = [];
  let end = 0;
  for (const { 0: number, index } of text.matchAll(phonePattern)) {
    if (!isPhoneNumber(number)) continue;
    if (index > end) parts.push({ text: text.slice(end, index) });
    // In "+44 (0)20 7946 0958", callers from abroad leave out the zero. Italian numbers (+39) always keep it.
    const dialled = number.replace(/(?<!^|^\D*(?:00)?39\D*)\(0\)|[^+\d]/g, '');
    parts.push({ text: number, href: `tel:${dialled}` });
    end = index + number.length;
  }
  if (end < text.length) parts.push({ text: text.slice(end) });
  return parts;
}
