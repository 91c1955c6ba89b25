import { useRootNavigation } from '@/core/navigation/service';
import { AppVersion } from '@/core/AppVersion';
import { delayVisualFeedback } from '@/core/delayVisualFeedback';
import { devModeConfigurator } from '@/core/devMode';
import { useTranslation } from '@/i18n/IntlProvider';
import { configuration } from '@/platform/configuration';
import { isIOS } from '@/platform/device';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import { openOutside } from '@/ui/openOutside';
import { useResetApplication } from './useResetApplication';

export function useHelpMenu() {
  const { __ } = useTranslation();
  const navigation = useRootNavigation();
  const { hardResetApplication } = useResetApplication();

  const clearCache = () =>
    hardResetApplication(() =>
      delayVisualFeedback(() =>
        AlertModule.showAlert({
          emojiIcon: '🧹',
          title: __('Done'),
          message: __('Cache cleared.'),
          buttons: [{ title: __('Dismiss') }],
        }),
      ),
    );

  // On iOS, a screen can't open while the dialog is still closing, so wait for it.
  const openDevMenu = () =>
    setTimeout(() => devModeConfigurator.navigateToDevMenu(), isIOS ? 300 : 0);

  return () =>
    AlertModule.showAlert({
      title: __('Help'),
      message: __('Version %{number}', { number: AppVersion.current.toString() }),
      buttons: [
        {
          title: __('Knowledge base & FAQs'),
          onPress: () => openOutside(`${configuration.helpUrl}/`),
        },
        {
          title: __('Contact support'),
          onPress: () => navigation.navigate('ContactSupportScreen'),
        },
        { title: __('Clear cache'), onPress: clearCache },
        ...(devModeConfigurator.devModeEnabled
          ? [{ title: 'Dev Menu', onPress: openDevMenu }]
          : []),
        { title: __('Cancel') },
      ],
    });
}
