import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { ConnectionConfigStore } from '@/core/connection/connectionConfig';
import { setTenantedHostName } from '@/core/store/appActions';
import { toCamelCaseKeys } from '@/records/keyCase';
import type { TenantRecord } from '@/records/TenantRecord';

const { setTenant } = ConnectionConfigStore.getState();

/** Selects the organisation whenever its login screen gains focus, because the password reset screen deselects it. */
export function useSelectOrganisationOnFocus(tenantData?: TenantRecord) {
  const dispatch = useDispatch();
  useFocusEffect(
    useCallback(() => {
      if (!tenantData) return;
      dispatch(setTenantedHostName({ tenantedHostName: tenantData.domain_name }));
      // When the host name changes, the app fetches the organisation again. The user may log in before the response
      // arrives, so set the organisation here, too.
      setTenant(toCamelCaseKeys(tenantData));
    }, [dispatch, tenantData]),
  );
}
