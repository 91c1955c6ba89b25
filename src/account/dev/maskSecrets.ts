import { withoutSecrets } from '@/core/reporting/withoutSecrets';
import { selectToken } from '@/core/store/selectors';
import { getStore } from '@/core/store/store';

/**
 * `withoutSecrets` recognises secrets by their field names. Query keys contain the token without a field name, so this
 * masks it separately.
 */
export function maskSecrets(text: string): string {
  const token = selectToken(getStore().getState());
  const masked = withoutSecrets(text);
  return token ? masked.replaceAll(token, '•••') : masked;
}
