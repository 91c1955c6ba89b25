import LinkifyIt from 'linkify-it';

export type LinkKinds = { url?: boolean; email?: boolean; phone?: boolean };

/** A stretch of text, with the address that it opens when it is a link. */
type TextPart = { text: string; href?: string };

// "test" is where the service of a development build lives.
const linkify = new LinkifyIt().add('ftp:', null).add('//', null).tlds('test', true);

/** "Well done.It was" lacks a blank; nobody writes a domain like that. */
const isMissingBlank = (address: string) => /^[^/?#]*\.[A-Z][a-z]+(?![^/?#])/.test(address);

/** Cuts a text into plain stretches and links. */
export function findLinks(text: string, kinds: LinkKinds): TextPart[] {
  const parts: TextPart[] = [];
  const addPlain = (plain: string) =>
    parts.push(...(kinds.phone ? findPhoneNumbers(plain) : [{ text: plain }]));

  let end = 0;
  for (const match of linkify.match(text) ?? []) {
    const isEmail = match.schema === 'mailto:';
    if (!match.schema && isMissingBlank(match.text)) continue;
    if (match.index > end) addPlain(text.slice(end, match.index));
    end = match.lastIndex;

    const href = match.schema ? match.url : `https://${match.text}`;
    const isWanted = isEmail ? kinds.email : kinds.url;
    parts.push(isWanted ? { text: match.text, href } : { text: match.text });
  }
  if (end < text.length) addPlain(text.slice(end));
  return parts;
}

const phonePattern = /(?<![\p{L}\d.,])\+?\(?\d[\d ().-]{6,18}\d(?![\p{L}\d])/gu;

const otherNumbers = [
  /^(19|20)\d\d\D|\D(19|20)\d\d$/, // years, dates and spans of years
  /^\d{1,2}([./-])\d{1,2}\1\d{2,4}( |$)/, // a date and an hour
  /^\d+\.\d+$/, // 3.14159265
  /^\d{1,3}(\.\d{3})+$|^\d{1,2}( \d{3})+$/, // 10.000.000
  /^97[89][ -]/, // a book
];

function isPhoneNumber(text: string) {
  const digits = text.replace(/\D/g, '').length;
  return digits >= 8 && digits <= 15 && !otherNumbers.some((pattern) => pattern.test(text));
}

function findPhoneNumbers(text: string): TextPart[] {
  const parts: TextPart[] = [];
  let end = 0;
  for (const { 0: number, index } of text.matchAll(phonePattern)) {
    if (!isPhoneNumber(number)) continue;
    if (index > end) parts.push({ text: text.slice(end, index) });
    parts.push({ text: number, href: `tel:${number.replace(/[^+\d]/g, '')}` });
    end = index + number.length;
  }
  if (end < text.length) parts.push({ text: text.slice(end) });
  return parts;
}
