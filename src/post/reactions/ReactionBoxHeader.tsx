/*
 * Gives the grade and star boxes a common header, with a close button at the start, the title in
 * the centre and an optional element at the end.
 */
import type { ReactElement } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { PanelHeader } from '@/ui/drawers/PanelHeader';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';

type ReactionBoxHeaderProps = {
  title: string;
  onPressClose: () => void;
  /**
   * An element that is already created, not a component, despite the capital letter. If it is left
   * out, an empty view fills the slot.
   */
  EndContent?: ReactElement;
};

export function ReactionBoxHeader({ title, onPressClose, EndContent }: ReactionBoxHeaderProps) {
  const { __ } = useTranslation();
  return (
    <PanelHeader
      StartContent={<PlainButton title={__('Close')} onPress={onPressClose} />}
      CenterContent={
        <AppText variant="heading-3" accessibilityRole="header">
          {title}
        </AppText>
      }
      EndContent={EndContent ?? <View />}
    />
  );
}
