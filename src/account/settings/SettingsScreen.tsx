/*
 * Connects the menu to the settings pages. On a tablet, a press changes the selected state and the
 * page beside the menu follows it. On a phone, a press pushes a new screen and the state stays
 * untouched.
 */
import { useLayoutEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useFormFactor } from '@/core/layout/useLayout';
import { getTitleOptions } from '@/core/navigation/presentation';
import type { ScreenProps } from '@/core/navigation/routes';
import { selectCurrentUser } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/IntlProvider';
import { View } from '@/ui/primitives';
import { DeleteAccountContent } from '../deletion/DeleteAccountContent';
import { AccountPage } from './AccountPage';
import { ButtonsMenu } from './ButtonsMenu';
import { type Panel, getPanelUrls, panelTitle } from './panels';

/** The account settings menu. Phones open each settings page on its own screen, and tablets show it beside the menu. */
export function SettingsScreen({ navigation }: ScreenProps<'SettingsScreen'>) {
  const { __ } = useTranslation();
  const isTablet = useFormFactor() === 'tablet';
  const user = useSelector(selectCurrentUser);
  // Passes the function itself, so React calls it on the first render only and the addresses stay
  // the same while the screen is open.
  const [links] = useState(getPanelUrls);
  const [selected, setSelected] = useState<Panel>('basic');

  useLayoutEffect(() => {
    navigation.setOptions(getTitleOptions(__('Settings')));
  }, [navigation, __]);

  function select(panel: Panel) {
    if (isTablet) {
      setSelected(panel);
    } else if (panel === 'delete-account') {
      // Must be tested before the general case, which would open the web page instead of the app's
      // own screen.
      navigation.push('DeleteAccountSettings');
    } else {
      const title = panelTitle(panel);
      navigation.push('SettingsOptionsScreen', { uri: links[panel], panel, title });
    }
  }

  if (!isTablet) return <ButtonsMenu user={user} select={select} />;
  // Any settings page counts as an own page here, so a link from one to another stays in the web
  // view. The phone screen accepts only its own address.
  return (
    <View className="flex-1 flex-row-natural">
      <ButtonsMenu user={user} selected={selected} select={select} />
      {selected === 'delete-account' ? (
        <DeleteAccountContent style={{ padding: 32 }} />
      ) : (
        <AccountPage
          // Without a key, the previous page would stay visible until the next one has loaded.
          key={selected}
          uri={links[selected]}
          panel={selected}
          title={panelTitle(selected)}
          isOwnPage={(url) => Object.values(links).includes(url) || url.includes('?referrer=')}
        />
      )}
    </View>
  );
}
