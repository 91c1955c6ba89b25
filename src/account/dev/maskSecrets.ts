import { withoutSecrets } from '@/core/reporting/withoutSecrets';
import { selectToken } from '@/core/store/selectors';
import { getStore } from '@/core/store/store';

/** A text of the query cache as it may be shown: the person's token also stands in keys that have no name. */
export function maskSecrets(text: string): string {
  const token = selectToken(getStore().getState());
  const masked = withoutSecrets(text);
  return token ? masked.replaceAll(token, '•••') : masked;
}
