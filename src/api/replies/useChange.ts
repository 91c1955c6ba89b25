import { hashKey, useMutation, type UseMutationOptions } from '@tanstack/react-query';
import { useCallback, useRef } from 'react';
import { showMessage } from '@/core/requests/alerts';
import { useIsMounted } from '@/core/useIsMounted';
import { whileSamePerson } from '@/core/whileHere';
import { accepted } from './accepted';

type ChangeOptions<Answer, Props, Before> = {
  /** Its props are plain data: by them a second tap is known. */
  change: (props: Props) => Promise<Answer>;
  /** For refusals that have a form of their own. */
  refusalIn?: (answer: Answer) => string | undefined;
  /** Called before it is sent. `onSettled` is handed what this returns. */
  onMutate?: () => Before;
  /** Called whether or not the view is still there: for the lists that must follow. */
  onSuccess?: UseMutationOptions<Answer, Error, Props, Before>['onSuccess'];
  /** The same after a failure, too: the change may have been carried out, and only its answer got lost. */
  onSettled?: UseMutationOptions<Answer, Error, Props, Before>['onSettled'];
};

/** For one call. */
type Callbacks<Answer> = {
  /** They are left out once the view has gone, unless the change itself may take it away. */
  outliveView?: boolean;
  onSuccess?: (answer: Answer) => void;
  /** Tells the person of a failure in the place of the alert that comes otherwise. */
  onError?: (error: Error) => void;
  onSettled?: () => void;
};

/**
 * Whatever changes something on the service. `onSuccess` means that the service agreed; the person always hears of a
 * failure, in an alert above every window unless the caller tells it better. The same change is not sent again while it
 * runs. Whoever uses the app after a sign-out hears nothing of it.
 */
export function useChange<Answer, Props = void, Before = unknown>({
  change,
  refusalIn,
  onMutate,
  onSuccess,
  onSettled,
}: ChangeOptions<Answer, Props, Before>) {
  const running = useRef(new Set<string>());
  const isMounted = useIsMounted();
  const { mutateAsync, isPending, error, reset } = useMutation({
    mutationFn: (props: Props) => whileSamePerson(accepted(change(props), refusalIn)),
    onMutate,
    onSuccess,
    onSettled,
  });

  // The library's own `mutate` tells only the last of several calls how it ended.
  const mutate = useCallback(
    (props: Props, callbacks: Callbacks<Answer> = {}) => {
      const key = hashKey([props]);
      if (running.current.has(key)) return;
      running.current.add(key);

      const end = (tell: (callbacks: Callbacks<Answer>) => void) => {
        running.current.delete(key);
        const heard = isMounted.current || callbacks.outliveView ? callbacks : {};
        tell(heard);
        heard.onSettled?.();
      };
      mutateAsync(props).then(
        (answer) => end((heard) => heard.onSuccess?.(answer)),
        (error) => end(({ onError = showMessage }) => void onError(error)),
      );
    },
    [mutateAsync, isMounted],
  );
  return { mutate, isPending, error, reset };
}
