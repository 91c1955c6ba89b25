import type { StyleProp, ViewStyle } from 'react-native';
import { useDispatch } from 'react-redux';
import { logout } from '@/core/store/appActions';
import { useTranslation } from '@/i18n/IntlProvider';
import { TextButton } from '@/ui/buttons/TextButton';

type LogoutButtonProps = {
  /**
   * Called when the user presses the button. If this returns a promise, the user is signed out only when it has
   * resolved, for example after a menu has closed.
   */
  onPress?: () => unknown;
  style?: StyleProp<ViewStyle>;
};

export function LogoutButton({ onPress, style }: LogoutButtonProps) {
  const { __ } = useTranslation();
  const dispatch = useDispatch();

  async function signOut() {
    await onPress?.();
    dispatch(logout());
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
