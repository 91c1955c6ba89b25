const hidden = '•••';
const secretName = /(token|secret|password|verifier|authorization|cookie)$|^code$/i;

// A query or fragment can hold anything: a sign-in code, an e-mail address, a search.
const queryOfAddress = /\b([a-z][a-z\d+.-]*:\/\/[^\s"'<>?#]*)[?#][^\s"'<>]*/gi;
const bearer = /\b(bearer\s+)[^\s"',;]+/gi;
// As in `token=…`, `"access_token":"…"` or `code: …`; a short number is a status.
const named =
  /((?:[\w-]*(?:token|secret|password|verifier|authorization)|\bcode)["']?\s*[:=]\s*["']?)(?!\d{1,3}\b|bearer\b)[^\s"'&,;}]+/gi;

const hideInText = (text: string) =>
  text.replace(queryOfAddress, '$1').replace(bearer, `$1${hidden}`).replace(named, `$1${hidden}`);

const isPlainRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** A copy in which no text, at any depth, tells a token, a code, a password or an address's query. */
export function withoutSecrets<Value>(value: Value): Value {
  return hide(value) as Value;
}

function hide(value: unknown): unknown {
  if (typeof value === 'string') return hideInText(value);
  if (Array.isArray(value)) return value.map(hide);
  if (!isPlainRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, member]) => [
      name,
      typeof member === 'string' && secretName.test(name) ? hidden : hide(member),
    ]),
  );
}

/** What a log or a message may tell of an address: its query can hold a token. */
export const withoutQuery = (address: string) => address.replace(/[?#][^]*$/, '');
