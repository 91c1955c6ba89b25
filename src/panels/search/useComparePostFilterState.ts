import { useEffect, useEffectEvent, useRef } from 'react';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import { useTranslation } from '@/i18n/IntlProvider';
import NotificationModule from '@/ui/notifications/NotificationContainer';
import { authorsIn, lostAuthors, type PostFilterState } from './postFilters';

/** Says why other posts show: somebody whose posts were searched for has none left. */
export function useComparePostFilterState(postFilterState: PostFilterState) {
  const { __ } = useTranslation();
  const isBoardInFront = useIsScreenFocused();
  const known = useRef<PostFilterState>([]);

  const compare = useEffectEvent((before: PostFilterState) => {
    if (!isBoardInFront) return;
    for (const { text: author_name } of lostAuthors(
      authorsIn(before),
      authorsIn(postFilterState),
    )) {
      NotificationModule.show({
        text: __('%{author_name} no longer has posts on this corkel', { author_name }),
      });
    }
  });
  useEffect(() => {
    compare(known.current);
    known.current = postFilterState;
  }, [postFilterState]);
}
