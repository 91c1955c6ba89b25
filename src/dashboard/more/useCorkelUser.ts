/*
 * Supplies user-specific facts to the menu: a translated greeting and the administrator flag.
 */
import { useState } from 'react';
import { CorkelUser } from '@/api/people/CorkelUser';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { useOnReturn } from '@/core/navigation/useOnReturn';
import { useTranslation } from '@/i18n/IntlProvider';
import { getGreeting, type GreetingOptions } from './greeting';

const createGreetingOptions = (): GreetingOptions => ({ now: new Date(), chance: Math.random() });

/** Returns the greeting for the signed-in user, and whether they are an administrator of an organisation. */
export function useCorkelUser() {
  const { __ } = useTranslation();
  const { user } = useCurrentUser();
  // The time and the random number are kept in state so that the greeting doesn't change with
  // every render. `useOnReturn` replaces both together.
  const [greetingOptions, setGreetingOptions] = useState(createGreetingOptions);
  useOnReturn(() => setGreetingOptions(createGreetingOptions()));

  // Without a user the date is invalid, so `getGreeting` skips the welcome and the anniversary and
  // goes by the current time.
  const greeting = __(...getGreeting(greetingOptions, new Date(user?.createdAt ?? '')));

  const isNonNativeAdmin = CorkelUser.isNonNativeAdmin(
    user && { tenant_id: user.tenantId, role: user.role },
  );
  return { greeting, isNonNativeAdmin };
}
