import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useDispatch } from 'react-redux';
import { useFormFactor } from '@/core/layout/useLayout';
import { openInOtherApp } from '@/core/openInOtherApp';
import { showMessage } from '@/core/requests/alerts';
import { host } from '@/core/requests/hostAndHeaders';
import { logout } from '@/core/store/appActions';
import { useTranslation } from '@/i18n/IntlProvider';
import { RoundedButton } from '@/ui/buttons/RoundedButton';
import { ScrollView, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { getColor } from '@/ui/theme/palette';

/**
 * Users delete their account on a web page in the browser. The button opens that page and signs them out of the app.
 */
export function DeleteAccountContent({ style }: { style?: StyleProp<ViewStyle> }) {
  const { __ } = useTranslation();
  const dispatch = useDispatch();
  const isTablet = useFormFactor() === 'tablet';
  const [isLeaving, setIsLeaving] = useState(false);

  async function openExternalDeleteAccountFlow() {
    setIsLeaving(true);
    try {
      await openInOtherApp(`${host()}/dashboard/settings/delete`);
      dispatch(logout());
    } catch {
      void showMessage(__("Opening this link isn't supported."));
      setIsLeaving(false);
    }
  }

  return (
    <ScrollView className="flex-1 bg-light-ui dark:bg-dark-ui" contentContainerStyle={style}>
      {isTablet && (
        <AppText variant="heading-2" accessibilityRole="header" className="mb-4">
          {__('Delete account')}
        </AppText>
      )}
      <View className="p-5 rounded-2xl bg-tangerine-0 dark:bg-tangerine-900">
        <AppText variant="body-sm">
          {__(
            'Deleting your account means that all corkels created by this account will be deleted. Your contributions on other corkels will not be deleted. However, they will be anonymized.',
          )}
        </AppText>
        <AppText variant="body-sm" className="mt-8 mb-4">
          {__(
            'This action is permanent and cannot be undone. Login to verify your identity to continue with account deletion.',
          )}
        </AppText>
        <View className="flex-row-natural justify-end">
          <RoundedButton
            title={__('Log in to verify')}
            containerStyle={{ backgroundColor: getColor('danger-100') }}
            disabled={isLeaving}
            onPress={openExternalDeleteAccountFlow}
          />
        </View>
      </View>
      <View className="h-20" />
    </ScrollView>
  );
}
