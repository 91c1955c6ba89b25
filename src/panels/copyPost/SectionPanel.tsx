import { Fragment, useRef } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { FetchedWallSection } from '@/api/boards/sections';
import { useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { SectionPadding } from '@/ui/legacy/copyPanelControls';
import { PanelContainer, type PanelContainerHandle } from '@/ui/legacy/PanelContainer';
import { Divider, SectionHeader } from '@/ui/legacy/panelControls';
import { ScrollView } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { innerFocusRing } from '@/ui/useFocusRing';

type SectionPanelProps = {
  isCopy: boolean;
  sections: FetchedWallSection[];
  action: (sectionId: number) => void;
  close: () => void;
};

/** Asks which section of the chosen board the post should go into. */
export function SectionPanel({ isCopy, sections, action, close }: SectionPanelProps) {
  const { __ } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const panel = useRef<PanelContainerHandle>(null);

  return (
    <PanelContainer ref={panel} child title={__('Pick a section')} close={close}>
      <ScrollView className="flex-1" contentContainerStyle={{ paddingBottom: bottom }}>
        <SectionHeader
          text={isCopy ? __('Pick a section to copy to') : __('Pick a section to transfer to')}
        />
        <SectionPadding />
        {sections.map(({ id, title }, index) => (
          <Fragment key={id}>
            {index > 0 && <Divider />}
            <PressableOpacity
              accessibilityRole="button"
              className="min-h-12 px-4 py-3 justify-center bg-light-ui"
              style={innerFocusRing}
              onPress={() => {
                void panel.current?.closeAnimation();
                action(id);
              }}
            >
              <AppText variant="body-copy" className="text-dark-text">
                {title}
              </AppText>
            </PressableOpacity>
          </Fragment>
        ))}
        <SectionPadding />
      </ScrollView>
    </PanelContainer>
  );
}
