import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import { setLoginProcess } from '@/core/store/appActions';
import type { RootState } from '@/core/store/state';
import { LoadingSpinnerOverlay } from '@/ui/status/LoadingSpinnerOverlay';

/**
 * Covers a sign-in screen from the request until the account is there. A tap takes the cover away, and the work goes
 * on; leaving the screen ends both.
 */
export function BusyOverlay({ canBeClosed = true }: { canBeClosed?: boolean }) {
  const dispatch = useDispatch();
  const isOngoing = useSelector(({ app }: RootState) => app.logInProcess === 'ONGOING');
  const isFocused = useIsScreenFocused();
  const close = useCallback(() => dispatch(setLoginProcess({ logInProcess: 'NONE' })), [dispatch]);
  useFocusEffect(useCallback(() => () => void close(), [close]));

  return (
    isOngoing &&
    isFocused && <LoadingSpinnerOverlay close={close} shouldCloseOnPress={canBeClosed} />
  );
}
