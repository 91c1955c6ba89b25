import { withoutSecrets } from '@/core/reporting/withoutSecrets';
import { selectToken } from '@/core/store/selectors';
import { getStore } from '@/core/store/store';

/**
 * Masks secrets in the text. `withoutSecrets` finds secrets by their field names, but query keys contain the token
 * without a field name, so the token is masked separately.
 */
export function maskSecrets(text: string): string {
  const token = selectToken(getStore().getState());
  const masked = withoutSecrets(text);
  return token ? masked.replaceAll(token, '•••') : masked;
}
