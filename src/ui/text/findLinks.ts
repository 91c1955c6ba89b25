export type LinkKinds = { url?: boolean; email?: boolean; phone?: boolean };

/** A stretch of text, with the address that it opens when it is a link. */
type TextPart = { text: string; href?: string };

// In lower case, since "done.It was" is only a missing blank.
const topLevelDomain = '(?:com|org|net|edu|gov|info|test|[a-z]{2})';

const patterns = {
  email: String.raw`[\w.+-]+@[\w-]+(?:\.[\w-]+)+`,
  url: String.raw`(?:[Hh]ttps?://|[Ww]ww\.)[^\s<>"]+|(?:[A-Za-z\d-]+\.)+${topLevelDomain}(?![\w.-])(?:[/?#][^\s<>"]*)?`,
  phone: String.raw`\+?\(?\d[\d ().-]{6,18}\d`,
};

/** Years, dates and spans of years look like phone numbers too. */
const isPhoneNumber = (text: string) => {
  const digits = text.replace(/\D/g, '').length;
  return digits >= 8 && digits <= 15 && !/^(19|20)\d\d\D|\D(19|20)\d\d$/.test(text);
};

/** What closes a sentence or a bracket behind an address does not belong to it. */
function withoutPunctuation(url: string): string {
  const trimmed = url.replace(/[.,;:!?'’”»]+$/, '');
  const isClosedTwice = trimmed.endsWith(')') && !trimmed.includes('(');
  return isClosedTwice ? withoutPunctuation(trimmed.slice(0, -1)) : trimmed;
}

function linkAt(text: string): TextPart | undefined {
  if (/^[^\s/]+@/.test(text)) return { text, href: `mailto:${text}` };
  if (/^[+(\d][\d ().-]+$/.test(text)) {
    return isPhoneNumber(text) ? { text, href: `tel:${text.replace(/[^+\d]/g, '')}` } : undefined;
  }
  const url = withoutPunctuation(text);
  return { text: url, href: /^https?:/i.test(url) ? url : `https://${url}` };
}

/** Cuts a text into plain stretches and links. */
export function findLinks(text: string, kinds: LinkKinds): TextPart[] {
  const wanted = (['email', 'url', 'phone'] as const).filter((kind) => kinds[kind]);
  if (wanted.length === 0) return [{ text }];

  const parts: TextPart[] = [];
  let end = 0;
  const pattern = new RegExp(wanted.map((kind) => patterns[kind]).join('|'), 'g');
  for (const { 0: match, index } of text.matchAll(pattern)) {
    const link = linkAt(match);
    if (!link) continue;
    if (index > end) parts.push({ text: text.slice(end, index) });
    parts.push(link);
    end = index + link.text.length;
  }
  if (end < text.length) parts.push({ text: text.slice(end) });
  return parts;
}
