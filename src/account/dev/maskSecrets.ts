import { withoutSecrets } from '@/core/reporting/withoutSecrets';
import { selectToken } from '@/core/store/selectors';
import { getStore } from '@/core/store/store';

/**
 * Masks secrets in text from the query cache. `withoutSecrets` finds them by the names of their fields, but query keys
 * contain the token without a name, so mask it separately.
 */
export function maskSecrets(text: string): string {
  const token = selectToken(getStore().getState());
  const masked = withoutSecrets(text);
  return token ? masked.replaceAll(token, '•••') : masked;
}
