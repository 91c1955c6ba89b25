import { useRootNavigation } from '@/core/navigation/service';
import { useTranslation } from '@/i18n/IntlProvider';
import { accessPage } from './linkScreens';

/**
 * The way on from a board that is closed to the person. It takes the place of the board's screen: that would open once
 * more beneath the board when they are let in.
 */
export function useRequestAccess(address: string) {
  const { __ } = useTranslation();
  const navigation = useRootNavigation();
  return {
    title: __('Request access'),
    onPress: () => navigation.replace('BlankScreen', accessPage(address)),
  };
}
