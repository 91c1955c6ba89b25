import { useState } from 'react';
import { CorkelUser } from '@/api/people/CorkelUser';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { useOnReturn } from '@/core/navigation/useOnReturn';
import { useTranslation } from '@/i18n/IntlProvider';
import { greetingFor, type Visit } from './greeting';

const visit = (): Visit => ({ now: new Date(), chance: Math.random() });

/** The signed-in person as the home greets them, and whether they run an organisation. */
export function useCorkelUser() {
  const { __ } = useTranslation();
  const { user } = useCurrentUser();
  const [lastVisit, setLastVisit] = useState(visit);
  useOnReturn(() => setLastVisit(visit()));

  const greeting = __(...greetingFor(lastVisit, new Date(user?.createdAt ?? '')));

  const isNonNativeAdmin = CorkelUser.isNonNativeAdmin(
    user && { tenant_id: user.tenantId, role: user.role },
  );
  return { greeting, isNonNativeAdmin };
}
