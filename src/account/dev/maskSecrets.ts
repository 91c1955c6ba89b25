import { selectToken } from '@/core/store/selectors';
import { getStore } from '@/core/store/store';

const hidden = '•••';
// As it stands in JSON text: "authToken":"…"
const secretMember = /("\w*(?:token|secret|password)":\s*)"(?:[^"\\]|\\.)*"/gi;

/** A text of the query cache as it may be shown: keys and replies hold the person's token. */
export function maskSecrets(text: string): string {
  const token = selectToken(getStore().getState());
  const masked = text.replace(secretMember, `$1"${hidden}"`);
  return token ? masked.replaceAll(token, hidden) : masked;
}
