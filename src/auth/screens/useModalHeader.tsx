import { useLayoutEffect } from 'react';
import { fittingTitle } from '@/core/navigation/presentation';
import { useRootNavigation } from '@/core/navigation/service';
import { useTranslation } from '@/i18n/IntlProvider';
import { isIOS } from '@/platform/device';
import { PlainButton } from '@/ui/buttons/PlainButton';

/** Heads a page that lies over the sign-in screens. Only Android has a back arrow of its own there. */
export function useModalHeader(title: string) {
  const { __ } = useTranslation();
  const navigation = useRootNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({
      ...fittingTitle(title),
      headerLeft: isIOS
        ? () => (
            <PlainButton title={__('Close')} buttonStyle="primary" onPress={navigation.goBack} />
          )
        : undefined,
    });
  }, [navigation, title, __]);
}
