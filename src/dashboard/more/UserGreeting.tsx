/*
 * Greets the user by their short name, with the remark from `useCorkelUser` below it. An empty
 * short name counts as missing, as does a user who hasn't loaded, and "Anonymous" is shown
 * instead.
 */
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { useTranslation } from '@/i18n/IntlProvider';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { useCorkelUser } from './useCorkelUser';

export function UserGreeting() {
  const { __ } = useTranslation();
  const { user } = useCurrentUser();
  const { greeting } = useCorkelUser();

  return (
    <View>
      <AppText testID="user-greeting" variant="body-bold" numberOfLines={1}>
        {__('Hi, %{name}', { name: user?.shortName || __('Anonymous') })}
      </AppText>
      <AppText variant="body-copy">{greeting}</AppText>
    </View>
  );
}
