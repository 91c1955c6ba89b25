import { useState } from 'react';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { mainSiteId } from '@/core/connection/connectionConfig';
import { useOnReturn } from '@/core/navigation/useOnReturn';
import { useTranslation } from '@/i18n/IntlProvider';
import { greetingFor, type Visit } from './greeting';

const organisers = ['teacher', 'admin', 'owner'];

const visit = (): Visit => ({ now: new Date(), chance: Math.random() });

/** The signed-in person as the home greets them, and whether they run an organisation. */
export function useCorkelUser() {
  const { __ } = useTranslation();
  const { user } = useCurrentUser();
  const [lastVisit, setLastVisit] = useState(visit);
  useOnReturn(() => setLastVisit(visit()));

  const greeting = __(...greetingFor(lastVisit, new Date(user?.createdAt ?? '')));

  const { tenantId, role } = user ?? {};
  const isNonNativeAdmin =
    Boolean(tenantId) && tenantId !== mainSiteId && organisers.includes(role ?? '');
  return { greeting, isNonNativeAdmin };
}
