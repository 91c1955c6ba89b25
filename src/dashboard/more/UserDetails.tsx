/*
 * Shows who is signed in and on which host, with an avatar that opens the profile. As in
 * `UserControlButtons`, the presence of `onPressItem` means a popover: the details are then
 * smaller, the log-out button is left out, and the popover closes before the profile opens.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { useRootNavigation } from '@/core/navigation/service';
import { useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { Avatar } from '@/ui/images/Avatar';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { LogoutButton } from './LogoutButton';
import { useServiceHostName } from './useServiceHostName';

type UserDetailsProps = {
  /**
   * Closes the popover that contains the details. The profile opens afterwards. Only set this in a popover, because it
   * also makes the details smaller.
   */
  onPressItem?: () => unknown;
  style?: StyleProp<ViewStyle>;
};

export function UserDetails({ onPressItem, style }: UserDetailsProps) {
  const { __ } = useTranslation();
  const navigation = useRootNavigation();
  const { user } = useCurrentUser();
  const hostName = useServiceHostName();
  // Has to stay below the hooks, because React needs the same hooks to be called on every render,
  // with or without a user.
  if (!user) return null;

  // Either can be empty. The conditions below use `Boolean`, since `&&` would otherwise leave an
  // empty string as a direct child of a `View`, and React Native allows text only inside a text
  // component. The spoken label prefers the name and falls back to the username.
  const { name, username } = user;
  const isCompact = Boolean(onPressItem);

  async function openProfile() {
    await onPressItem?.();
    navigation.navigate('ProfileScreen');
  }

  return (
    <View style={style}>
      <View className="flex-row-natural items-center justify-between">
        <PressableOpacity
          accessibilityRole="button"
          accessibilityLabel={__('Avatar')}
          accessibilityHint={__('Navigate to Profile')}
          onPress={openProfile}
        >
          <Avatar avatarUrl={user.avatar} size={isCompact ? 'md' : 'lg'} />
        </PressableOpacity>
        {!isCompact && <LogoutButton />}
      </View>
      <View
        accessible
        accessibilityLabel={__('Signed in as %{name}', { name: name || username || '' })}
        className={isCompact ? 'mt-3' : 'mt-4'}
      >
        {Boolean(name) && <AppText variant="body-bold">{name}</AppText>}
        {Boolean(username) && <AppText variant="body-sm">{username}</AppText>}
      </View>
      <AppText variant="body-sm" className={secondaryTextClass}>
        {hostName}
      </AppText>
    </View>
  );
}
