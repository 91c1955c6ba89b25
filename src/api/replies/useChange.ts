import { hashKey, useMutation, type UseMutationOptions } from '@tanstack/react-query';
import { useCallback, useRef } from 'react';
import { showMessage } from '@/core/requests/alerts';
import { useIsMounted } from '@/core/useIsMounted';
import { whileSameUser } from '@/core/whileHere';
import { accepted } from './accepted';

type ChangeOptions<Reply, Props, Before> = {
  /**
   * Sends the change. Use only plain data as props, because they're compared to ignore the second tap of a double tap.
   */
  change: (props: Props) => Promise<Reply>;
  /** Reads the error from a reply that doesn't use the usual error format. */
  readRefusal?: (reply: Reply) => string | undefined;
  /** Called before the request is sent. The return value is passed to `onSettled`. */
  onMutate?: () => Before;
  /** Called even if the component has unmounted, for example to refetch lists. */
  onSuccess?: UseMutationOptions<Reply, Error, Props, Before>['onSuccess'];
  /**
   * Like `onSuccess`, but also called after a failure, because the service may have made the change although its reply
   * was lost.
   */
  onSettled?: UseMutationOptions<Reply, Error, Props, Before>['onSettled'];
};

/** The callbacks of a single `mutate` call. */
type Callbacks<Reply> = {
  /** Whether these callbacks run even if the component has unmounted. Set this if the change itself can unmount it. */
  runAfterUnmount?: boolean;
  onSuccess?: (reply: Reply) => void;
  /** Called on failure, instead of showing the default alert. */
  onError?: (error: Error) => void;
  onSettled?: () => void;
};

/**
 * Returns a function that sends a change to the service. `onSuccess` runs only if the service accepted the change. A
 * failure is passed to the caller's `onError`, or shown in an alert above all modals. While a change is pending,
 * identical ones are ignored. If the user signs out, no callback runs.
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
    mutationFn: (props: Props) => whileSameUser(accepted(change(props), readRefusal)),
    onMutate,
    onSuccess,
    onSettled,
  });

  // Replaces React Query's own `mutate`, which runs these callbacks only for the last of several calls.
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
