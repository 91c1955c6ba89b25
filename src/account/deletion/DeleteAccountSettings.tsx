import { useTranslation } from '@/i18n/IntlProvider';
import { SafeAreaView } from '@/ui/primitives';
import { useNavigationHeader } from '../header/useNavigationHeader';
import { DeleteAccountContent } from './DeleteAccountContent';

export function DeleteAccountSettings() {
  const { __ } = useTranslation();
  useNavigationHeader(__('Delete account'));
  return (
    <SafeAreaView edges={['bottom']} className="flex-1 px-3 pb-3 bg-light-ui dark:bg-dark-ui">
      <DeleteAccountContent />
    </SafeAreaView>
  );
}
