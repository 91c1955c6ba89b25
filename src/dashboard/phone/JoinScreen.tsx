import { useState } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { EnterUrlModal } from '@/links/EnterUrlModal';
import { ScrollView } from '@/ui/primitives';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { JoinCorkelDetails } from '../join/JoinCorkelDetails';
import { DashboardNavigationHeader } from './DashboardNavigationHeader';

export function JoinScreen() {
  const { __ } = useTranslation();
  const tailwind = useTailwind();
  const [isAskingForUrl, setIsAskingForUrl] = useState(false);

  return (
    <>
      <DashboardNavigationHeader currentRoute={__('Join a corkel')} style={tailwind('mb-6')} />
      <ScrollView contentContainerClassName="px-4">
        <JoinCorkelDetails showUrlModal={() => setIsAskingForUrl(true)} />
      </ScrollView>
      <EnterUrlModal visible={isAskingForUrl} onDismiss={() => setIsAskingForUrl(false)} />
    </>
  );
}
