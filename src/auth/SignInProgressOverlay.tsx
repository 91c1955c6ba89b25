import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import { setLoginProcess } from '@/core/store/appActions';
import type { RootState } from '@/core/store/state';
import { LoadingSpinnerOverlay } from '@/ui/status/LoadingSpinnerOverlay';

/**
 * Covers a sign-in screen with a spinner while the user is being signed in. Tapping the overlay only hides the spinner,
 * and the sign-in continues. Leaving the screen cancels the sign-in.
 */
export function SignInProgressOverlay({ canBeClosed = true }: { canBeClosed?: boolean }) {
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
