/*
 * Compares each new filter state with the previous one, kept in a ref, and shows one notification
 * per selected author who has dropped out. The comparison must come before the ref is updated, or
 * a state would be compared with itself.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import { useTranslation } from '@/i18n/IntlProvider';
import NotificationModule from '@/ui/notifications/NotificationContainer';
import { getAuthors, findRemovedAuthors, type PostFilterState } from './postFilters';

/**
 * Notifies the user when an author they filter by no longer has posts, because this changes which posts are visible.
 */
export function useComparePostFilterState(postFilterState: PostFilterState) {
  const { __ } = useTranslation();
  const isBoardInFront = useIsScreenFocused();
  const previousState = useRef<PostFilterState>([]);

  const compare = useEffectEvent((before: PostFilterState) => {
    // The effect still stores the new state after this return, so authors lost while another
    // screen is in front aren't announced later.
    if (!isBoardInFront) return;
    for (const { text: author_name } of findRemovedAuthors(
      getAuthors(before),
      getAuthors(postFilterState),
    )) {
      NotificationModule.show({
        text: __('%{author_name} no longer has posts on this corkel', { author_name }),
      });
    }
  });
  useEffect(() => {
    compare(previousState.current);
    previousState.current = postFilterState;
  }, [postFilterState]);
}
