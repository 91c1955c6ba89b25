import { devModeConfigurator, useIsDevMode } from '@/core/devMode';
import { useRootNavigation } from '@/core/navigation/service';
import { showMessage } from '@/core/requests/alerts';
import { RequestClass } from '@/core/requests/RequestClass';
import { Settings } from '@/core/Settings';
import { getAppStoreUrl } from '@/core/getAppStoreUrl';
import { useTranslation } from '@/i18n/IntlProvider';
import { openOtherApp } from '@/links/openOtherApp';
import { isIOS } from '@/platform/device';
import { shareText } from '@/platform/shareSheet';
import type { IconName } from '@/ui/icons/Icon';

export type ActionItem = { id: string; title: string; icon: IconName; onPress: () => void };

/** Returns the menu entries for general actions, such as sending feedback, inviting someone or rating the app. */
export function useUserActionItems(): ActionItem[] {
  const { __ } = useTranslation();
  const navigation = useRootNavigation();
  const isDevMode = useIsDevMode();

  return [
    {
      id: 'feedback',
      title: __('Feedback'),
      icon: 'inbox_outline',
      onPress: () => navigation.navigate('ContactSupportScreen'),
    },
    {
      id: 'invite',
      title: __('Invite someone to Corkel'),
      icon: 'gift_card',
      onPress: () => {
        const invitation = __("Hey, check out Corkel. I think you'll like it.");
        shareText(`${invitation} ${Settings.INVITE_URL}`, __('Share')).catch(showMessage);
      },
    },
    {
      id: 'rate',
      title: __('Rate us on the App Store'),
      icon: 'star_outline',
      onPress: () => {
        if (isIOS) RequestClass.requestReview();
        else void openOtherApp(getAppStoreUrl());
      },
    },
    {
      id: 'diagnostic',
      title: __('Run diagnostic'),
      icon: 'bug',
      onPress: () => navigation.push('DiagnosticScreen'),
    },
    ...(isDevMode
      ? [
          {
            id: 'dev-menu',
            title: 'Dev Menu',
            icon: 'code' as const,
            onPress: () => devModeConfigurator.navigateToDevMenu(),
          },
        ]
      : []),
  ];
}
