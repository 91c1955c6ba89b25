import { useRoute } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { logout } from '@/core/store/appActions';
import { selectCurrentUser, selectIsUserLoggedIn } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/IntlProvider';
import { TextButton } from '@/ui/buttons/TextButton';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';

/** Stands for a screen that is not there yet: names it, greets the person and lets them out. */
export function PlaceholderScreen() {
  const { __ } = useTranslation();
  const { name } = useRoute();
  const isLoggedIn = useSelector(selectIsUserLoggedIn);
  const user = useSelector(selectCurrentUser);
  const dispatch = useDispatch();

  return (
    <View className="flex-1 items-center justify-center p-6">
      {isLoggedIn && (
        <AppText variant="heading-2">{`Hello, ${user?.name ?? user?.username ?? ''}!`}</AppText>
      )}
      <AppText variant="body-copy" className="mt-2 mb-6 text-center">
        {name}
      </AppText>
      {isLoggedIn && <TextButton title={__('Log out')} onPress={() => dispatch(logout())} />}
    </View>
  );
}
