import { hashKey, useMutation, type UseMutationOptions } from '@tanstack/react-query';
import { useCallback, useRef } from 'react';
import { showMessage } from '@/core/requests/alerts';
import { useIsMounted } from '@/core/useIsMounted';
import { whileSameUser } from '@/core/whileSameScreen';
import { rejectIfRefused } from './rejectIfRefused';

type ChangeOptions<Reply, Props, Before> = {
  /** Sends the change. The props must be plain data, because `useChange` compares them to ignore double taps. */
  change: (props: Props) => Promise<Reply>;
  /** Returns the error from a reply that doesn't use the usual error format, or undefined if there is none. */
  readRefusal?: (reply: Reply) => string | undefined;
  /** Called before the request is sent. The returned value is passed to `onSuccess` and `onSettled`. */
  onMutate?: () => Before;
  /** Called even if the component has unmounted, for example to refetch lists. */
  onSuccess?: UseMutationOptions<Reply, Error, Props, Before>['onSuccess'];
  /**
   * Like `onSuccess`, but also called after a failure, because the service may have made the change even if its reply
   * was lost.
   */
  onSettled?: UseMutationOptions<Reply, Error, Props, Before>['onSettled'];
};

/** Callbacks for a single call of `mutate`. */
type Callbacks<Reply> = {
  /**
   * Whether to call these callbacks even if the component has unmounted. Set this if the change itself can unmount it.
   */
  runAfterUnmount?: boolean;
  onSuccess?: (reply: Reply) => void;
  /** Replaces the default error alert. */
  onError?: (error: Error) => void;
  onSettled?: () => void;
};

/**
 * Returns a function that sends a change to the service. If the change fails, shows an alert unless the caller passed
 * `onError`. Ignores calls with the same props while one is pending. If the user signs out, no callback runs.
 */
export function useChange<Reply, Props = void, Before = unknown>({
  change,
  readRefusal,
  onMutate,
  onSuccess,
  onSettled,
}: ChangeOptions<Reply, Props, Before>) {
  const pendingKeys = useRef(new Set<string>());
  const isMounted = useIsMounted();
  const { mutateAsync, isPending, error, reset } = useMutation({
    mutationFn: (props: Props) => whileSameUser(rejectIfRefused(change(props), readRefusal)),
    onMutate,
    onSuccess,
    onSettled,
  });

  // Don't return React Query's own `mutate`: if it's called several times in a row, it runs these callbacks only for
  // the last call.
  const mutate = useCallback(
    (props: Props, callbacks: Callbacks<Reply> = {}) => {
      const key = hashKey([props]);
      if (pendingKeys.current.has(key)) return;
      pendingKeys.current.add(key);

      const finish = (report: (callbacks: Callbacks<Reply>) => void) => {
        pendingKeys.current.delete(key);
        const activeCallbacks = isMounted.current || callbacks.runAfterUnmount ? callbacks : {};
        report(activeCallbacks);
        activeCallbacks.onSettled?.();
      };
      mutateAsync(props).then(
        (reply) => finish((activeCallbacks) => activeCallbacks.onSuccess?.(reply)),
        (error) => finish(({ onError = showMessage }) => void onError(error)),
      );
    },
    [mutateAsync, isMounted],
  );
  return { mutate, isPending, error, reset };
}
