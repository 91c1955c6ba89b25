import { useRootNavigation } from '@/core/navigation/service';
import { useTranslation } from '@/i18n/IntlProvider';
import { getAccessPageParams } from './linkScreens';

/**
 * Returns a button that opens the page for requesting access to a restricted board. That page replaces this screen,
 * because the board opens in a new screen once the user has access.
 */
export function useRequestAccessButton(address: string) {
  const { __ } = useTranslation();
  const navigation = useRootNavigation();
  return {
    title: __('Request access'),
    onPress: () => navigation.replace('BlankScreen', getAccessPageParams(address)),
  };
}
