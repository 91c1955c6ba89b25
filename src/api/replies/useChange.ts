import { useMutation, type UseMutationOptions } from '@tanstack/react-query';
import { whileSamePerson } from '@/core/whileHere';
import { accepted } from './accepted';

type ChangeOptions<Answer, Props> = Omit<UseMutationOptions<Answer, Error, Props>, 'mutationFn'> & {
  change: (props: Props) => Promise<Answer>;
  /** For refusals that have a form of their own. */
  refusalIn?: (answer: Answer) => string | undefined;
};

/**
 * `useMutation` for whatever changes something on the service: `onSuccess` means that the service agreed. Whoever uses
 * the app after a sign-out hears nothing of it.
 */
export const useChange = <Answer, Props = void>({
  change,
  refusalIn,
  ...options
}: ChangeOptions<Answer, Props>) =>
  useMutation({
    ...options,
    mutationFn: (props: Props) => whileSamePerson(accepted(change(props), refusalIn)),
  });
