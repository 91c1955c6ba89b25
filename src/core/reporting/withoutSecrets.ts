const hidden = '•••';
// Matches the names of secret fields, such as `access_token`, `authCode` or `CF-Access-Client-Secret`.
const secretName =
  '(?:[\\w-]*(?:token|secret|password|verifier|authorization|cookie|signature|auth_?code|(?:api-|_)key)|\\bcode)';
const secretNameRegex = new RegExp(`^${secretName}$`, 'i');

// Matches URLs with a query or a fragment, which can contain anything: a sign-in code, an email address, a search.
const queryOfAddress = /\b([a-z][a-z\d+.-]*:\/\/[^\s"'<>?#]*)[?#][^\s"'<>]*/gi;
const bearer = /\b(bearer\s+)[^\s"',;]+/gi;
// Matches `"access_token":"…"`.
const quoted = new RegExp(String.raw`(${secretName}"\s*:\s*)"(?:[^"\\]|\\.)*"`, 'gi');
// Matches the same in escaped JSON: `\"access_token\":\"…\"`.
const escaped = new RegExp(String.raw`(${secretName}(\\+)"\s*:\s*\2")(?:(?!(?<!\\)\2")[^])*`, 'gi');
// Matches the value of a secret. Skips numbers of up to three digits, which are status codes.
const secret = String.raw`[\\"']*(?!\d{1,3}\b|bearer\b|${hidden})[^\s\\"'&,;}]+`;
// Matches `token=…`.
const assigned = new RegExp(String.raw`(${secretName}[\\"']*\s*=\s*)${secret}`, 'gi');
// Matches `password=…`. Unlike the other secrets in this format, a password can contain spaces.
const password = new RegExp(String.raw`(password[\\"']*\s*=\s*)${secret}[^\n\\"'&,;}]*`, 'gi');
// Matches `code: …`, whose value can contain spaces.
const labelled = new RegExp(String.raw`(${secretName}[\\"']*\s*:\s*)${secret}[^\n\\"',}]*`, 'gi');
// Matches "oauth_token abc", but not "access_token is missing".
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
    .replace(labelled, `$1${hidden}`)
    .replace(mentioned, `$1${hidden}`);

function isPlainRecord(value: unknown): value is Record<string, unknown> {
  const kind = Object.prototype.toString.call(value);
  return kind === '[object Object]' && !Object.getPrototypeOf(Object.getPrototypeOf(value) ?? {});
}

/** Returns a copy without tokens, codes, passwords and URL queries, at any depth. */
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
      typeof member === 'string' && secretNameRegex.test(name) ? hidden : hide(member),
    ]),
  );
}

/** Removes the query and the fragment from a URL, because they can contain a token. Use this for logs and messages. */
export const withoutQuery = (address: string) => address.replace(/[?#][^]*$/, '');
