import { useLayoutEffect, useRef, useState } from 'react';
import { getTitleOptions } from '@/core/navigation/presentation';
import { useRootNavigation } from '@/core/navigation/service';
import {
  WhatsNewScreenContent,
  type WhatsNewHandle,
} from '@/dashboard/whatsNew/WhatsNewScreenContent';
import { useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { resolveHitSlop } from '@/ui/buttons/tappableArea';
import { FocusAwareStatusBar } from '@/ui/headers/FocusAwareStatusBar';
import { Icon } from '@/ui/icons/Icon';
import { getColor } from '@/ui/theme/palette';

const searchButtonWidth = 40;

export function WhatsNewScreen() {
  const { __ } = useTranslation();
  const navigation = useRootNavigation();
  const content = useRef<WhatsNewHandle>(null);
  const [isSearchActive, setIsSearchActive] = useState(false);

  useLayoutEffect(() => {
    const { title, headerTitleStyle } = getTitleOptions(
      __("What's new on Corkel"),
      searchButtonWidth,
    );
    navigation.setOptions({
      title,
      headerStyle: { backgroundColor: getColor('selection-light') },
      headerTitleStyle: { ...headerTitleStyle, color: getColor('light-text') },
      headerTintColor: getColor('light-text'),
    });
  }, [navigation, __]);

  useLayoutEffect(() => {
    const toggleSearch = () =>
      isSearchActive ? content.current?.hideSearch() : content.current?.showSearch();

    navigation.setOptions({
      headerRight: () => (
        <PressableOpacity
          accessibilityRole="button"
          accessibilityLabel={isSearchActive ? __('Cancel search') : __('Search')}
          hitSlop={resolveHitSlop(24)}
          onPress={toggleSearch}
        >
          <Icon
            name={isSearchActive ? 'close_small' : 'search'}
            size={24}
            color={getColor('light-text')}
          />
        </PressableOpacity>
      ),
    });
  }, [navigation, isSearchActive, __]);

  return (
    <>
      <FocusAwareStatusBar barStyle="light-content" backgroundColor={getColor('selection-light')} />
      <WhatsNewScreenContent ref={content} onUpdateSearchActive={setIsSearchActive} />
    </>
  );
}
