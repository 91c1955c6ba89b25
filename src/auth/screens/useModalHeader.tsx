import { useLayoutEffect } from 'react';
import { getTitleOptions } from '@/core/navigation/presentation';
import { useRootNavigation } from '@/core/navigation/service';
import { useTranslation } from '@/i18n/IntlProvider';
import { isIOS } from '@/platform/device';
import { PlainButton } from '@/ui/buttons/PlainButton';

/** Sets the header of a modal page. Adds a "Close" button on iOS, where modals have no back button. */
export function useModalHeader(title: string) {
  const { __ } = useTranslation();
  const navigation = useRootNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({
      ...getTitleOptions(title),
      headerLeft: isIOS
        ? () => (
            <PlainButton title={__('Close')} buttonStyle="primary" onPress={navigation.goBack} />
          )
        : undefined,
    });
  }, [navigation, title, __]);
}
