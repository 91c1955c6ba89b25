import { useRef, useState } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { PlainIconButton } from '@/ui/buttons/PlainIconButton';
import { FocusAwareStatusBar } from '@/ui/headers/FocusAwareStatusBar';
import { SafeAreaView, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { getColor } from '@/ui/theme/palette';
import { SidePanel } from '../SidePanel';
import { WhatsNewScreenContent, type WhatsNewHandle } from './WhatsNewScreenContent';

type WhatsNewSidePanelProps = { visible: boolean; onRequestClose: () => void };

export function WhatsNewSidePanel({ visible, onRequestClose }: WhatsNewSidePanelProps) {
  const { __ } = useTranslation();
  const content = useRef<WhatsNewHandle>(null);
  const [isSearchActive, setIsSearchActive] = useState(false);

  function close() {
    onRequestClose();
    content.current?.hideSearch();
    setIsSearchActive(false);
  }

  return (
    <SidePanel visible={visible} safeAreaEdges={['left', 'right', 'bottom']} onRequestClose={close}>
      <FocusAwareStatusBar
        barStyle="light-content"
        backgroundColor={getColor('selection-light')}
        translucent
      />
      <SafeAreaView edges={['top', 'left', 'right']} className="bg-selection-light">
        <View className="py-2 flex-row-natural items-center justify-between">
          <AppText
            variant="body-lg"
            accessibilityRole="header"
            className="flex-shrink ms-4 text-light-text"
          >
            {__("What's new on Corkel")}
          </AppText>
          <View className="flex-row-natural">
            {!isSearchActive && (
              <PlainIconButton
                icon="search"
                iconColor={getColor('light-text')}
                accessibilityLabel={__('Search')}
                onPress={() => content.current?.showSearch()}
              />
            )}
            <PlainIconButton
              icon="close_small"
              iconColor={getColor('light-text')}
              accessibilityLabel={__('Close')}
              onPress={close}
            />
          </View>
        </View>
      </SafeAreaView>
      <WhatsNewScreenContent ref={content} onUpdateSearchActive={setIsSearchActive} />
    </SidePanel>
  );
}
