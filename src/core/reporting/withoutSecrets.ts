const hidden = '•••';
// How the names of secret fields end, wherever they are written: `access_token`, `authCode`, `CF-Access-Client-Secret`.
const secretName =
  '(?:[\\w-]*(?:token|secret|password|verifier|authorization|cookie|signature|auth_?code|(?:api-|_)key)|\\bcode)';
const isSecretName = new RegExp(`^${secretName}$`, 'i');

// A query or fragment can hold anything: a sign-in code, an e-mail address, a search.
const queryOfAddress = /\b([a-z][a-z\d+.-]*:\/\/[^\s"'<>?#]*)[?#][^\s"'<>]*/gi;
const bearer = /\b(bearer\s+)[^\s"',;]+/gi;
// As in `"access_token":"…"`, and the same inside another text, where backslashes stand before the quotation marks.
const quoted = new RegExp(String.raw`(${secretName}"\s*:\s*)"(?:[^"\\]|\\.)*"`, 'gi');
const escaped = new RegExp(String.raw`(${secretName}(\\+)"\s*:\s*\2")(?:(?!(?<!\\)\2")[^])*`, 'gi');
// As in `token=…`, and as in `code: …`, where a short number is a status and blanks may follow: `Cookie: a=1; b=2`.
const secret = String.raw`[\\"']*(?!\d{1,3}\b|bearer\b|${hidden})[^\s\\"'&,;}]+`;
const assigned = new RegExp(String.raw`(${secretName}[\\"']*\s*=\s*)${secret}`, 'gi');
// Only a password can have blanks.
const password = new RegExp(String.raw`(password[\\"']*\s*=\s*)${secret}[^\n\\"'&,;}]*`, 'gi');
const told = new RegExp(String.raw`(${secretName}[\\"']*\s*:\s*)${secret}[^\n\\"',}]*`, 'gi');
// As in "oauth_token abc", but not in "access_token is missing".
const mentioned =
  /\b(\w+_(?:token|secret|password|verifier|code|key)\s+)(?!(?:is|was|has|not|and|or|for|in|of|expired|invalid|missing|required)\b)[^\s"',;:=]+/gi;

const hideInText = (text: string) =>
  text
    .replace(queryOfAddress, '$1')
    .replace(bearer, `$1${hidden}`)
    .replace(quoted, `$1"${hidden}"`)
    .replace(escaped, `$1${hidden}`)
    .replace(password, `$1${hidden}`)
    .replace(assigned, `$1${hidden}`)
    .replace(told, `$1${hidden}`)
    .replace(mentioned, `$1${hidden}`);

function isPlainRecord(value: unknown): value is Record<string, unknown> {
  const kind = Object.prototype.toString.call(value);
  return kind === '[object Object]' && !Object.getPrototypeOf(Object.getPrototypeOf(value) ?? {});
}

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
      typeof member === 'string' && isSecretName.test(name) ? hidden : hide(member),
    ]),
  );
}

/** What a log or a message may tell of an address: its query can hold a token. */
export const withoutQuery = (address: string) => address.replace(/[?#][^]*$/, '');
