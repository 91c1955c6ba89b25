import { useRootNavigation } from '@/core/navigation/service';
import { useTranslation } from '@/i18n/IntlProvider';
import { getAccessPageParams } from './linkScreens';

/**
 * Returns the button for requesting access to a restricted board. The page that it opens replaces the board's screen.
 * Otherwise, the board would be open twice once the user gets access.
 */
export function useRequestAccessButton(address: string) {
  const { __ } = useTranslation();
  const navigation = useRootNavigation();
  return {
    title: __('Request access'),
    onPress: () => navigation.replace('BlankScreen', getAccessPageParams(address)),
  };
}
