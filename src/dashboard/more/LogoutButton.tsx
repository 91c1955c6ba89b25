import type { StyleProp, ViewStyle } from 'react-native';
import { useDispatch } from 'react-redux';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { logout } from '@/core/store/appActions';
import { useTranslation } from '@/i18n/IntlProvider';
import { TextButton } from '@/ui/buttons/TextButton';

type LogoutButtonProps = {
  /** Runs first, and is waited for. */
  onPress?: () => unknown;
  style?: StyleProp<ViewStyle>;
};

export function LogoutButton({ onPress, style }: LogoutButtonProps) {
  const { __ } = useTranslation();
  const dispatch = useDispatch();
  const { setDashboardNavigationState } = useDashboardNavigationState();

  async function signOut() {
    await onPress?.();
    dispatch(logout());
    // Whoever signs in next begins with their own account.
    setDashboardNavigationState({
      activeFolder: null,
      activeGlobalFolder: null,
      activeNamespace: null,
    });
  }

  return (
    <TextButton
      buttonStyle="primary"
      scale="sm"
      titleVariant="body-sm-bold"
      title={__('Log out')}
      style={style}
      onPress={signOut}
    />
  );
}
