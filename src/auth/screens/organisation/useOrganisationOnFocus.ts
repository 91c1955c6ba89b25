import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { ConnectionConfigStore } from '@/core/connection/connectionConfig';
import { setTenantedHostName } from '@/core/store/appActions';
import { toCamelCaseKeys } from '@/records/keyCase';
import type { TenantRecord } from '@/records/TenantRecord';

const { setTenant } = ConnectionConfigStore.getState();

/** Requests go to the organisation while its page is in front. The page for a new password leaves it. */
export function useOrganisationOnFocus(tenantData?: TenantRecord) {
  const dispatch = useDispatch();
  useFocusEffect(
    useCallback(() => {
      if (!tenantData) return;
      dispatch(setTenantedHostName({ tenantedHostName: tenantData.domain_name }));
      // The host name alone selects it only after another lookup, and a person can be faster.
      setTenant(toCamelCaseKeys(tenantData));
    }, [dispatch, tenantData]),
  );
}
