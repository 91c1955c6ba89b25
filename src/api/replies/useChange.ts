import { useMutation, type UseMutationOptions } from '@tanstack/react-query';
import { useCallback } from 'react';
import { useIsMounted } from '@/core/useIsMounted';
import { whileSamePerson } from '@/core/whileHere';
import { accepted } from './accepted';

type ChangeOptions<Answer, Props> = Omit<UseMutationOptions<Answer, Error, Props>, 'mutationFn'> & {
  change: (props: Props) => Promise<Answer>;
  /** For refusals that have a form of their own. */
  refusalIn?: (answer: Answer) => string | undefined;
};

type Callbacks<Answer> = {
  onSuccess?: (answer: Answer) => void;
  onError?: (error: Error) => void;
  onSettled?: () => void;
};

/**
 * `useMutation` for whatever changes something on the service: `onSuccess` means that the service agreed. Whoever uses
 * the app after a sign-out hears nothing of it.
 */
export function useChange<Answer, Props = void>({
  change,
  refusalIn,
  ...options
}: ChangeOptions<Answer, Props>) {
  const mutation = useMutation({
    ...options,
    mutationFn: (props: Props) => whileSamePerson(accepted(change(props), refusalIn)),
  });
  const { mutateAsync } = mutation;
  const isMounted = useIsMounted();

  // The library's own `mutate` tells only the last of several calls how it ended.
  const mutate = useCallback(
    (props: Props, { onSuccess, onError, onSettled }: Callbacks<Answer> = {}) => {
      const whileMounted =
        <Result>(tell?: (result: Result) => void) =>
        (result: Result) => {
          if (!isMounted.current) return;
          tell?.(result);
          onSettled?.();
        };
      mutateAsync(props).then(whileMounted(onSuccess), whileMounted(onError));
    },
    [mutateAsync, isMounted],
  );
  return { ...mutation, mutate };
}
