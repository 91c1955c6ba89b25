const secrets = /password|secret|token|code|signature|credential/i;

/** What a log may hold of a body or a reply: nothing that mentions a secret, and no forms. */
export function leaveOutSecrets(value: unknown): unknown {
  const isSecret = value instanceof FormData || secrets.test(JSON.stringify(value) ?? '');
  return isSecret ? '(left out)' : value;
}
