import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { setLoginProcess } from '@/core/store/appActions';
import type { RootState } from '@/core/store/state';
import { LoadingSpinnerOverlay } from '@/ui/status/LoadingSpinnerOverlay';

/** How a form tells its screen that a request is under way. */
export type BusyCallbacks = { onSubmitRequest: () => void; onFinishRequest: () => void };

/**
 * Covers a sign-in screen while it waits for the service. A tap takes the cover away; the request goes on.
 *
 * After a right password nobody calls the screen back: it goes once the user has arrived. When the user
 * cannot be fetched, only the login process in the store tells that the wait is over.
 */
export function useBusyOverlay() {
  const dispatch = useDispatch();
  const isOngoing = useSelector(({ app }: RootState) => app.logInProcess === 'ONGOING');
  const [isWaiting, setIsWaiting] = useState(false);

  function onSubmitRequest() {
    setIsWaiting(true);
    dispatch(setLoginProcess({ logInProcess: 'ONGOING' }));
  }
  function onFinishRequest() {
    setIsWaiting(false);
    dispatch(setLoginProcess({ logInProcess: 'NONE' }));
  }

  return {
    busyOverlay: isWaiting && isOngoing && <LoadingSpinnerOverlay close={onFinishRequest} />,
    busyCallbacks: { onSubmitRequest, onFinishRequest },
  };
}
