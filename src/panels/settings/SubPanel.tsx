import type { ReactElement, ReactNode } from 'react';
import { useLayout } from '@/core/layout/useLayout';
import { useTranslation } from '@/i18n/IntlProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Panel } from '@/ui/drawers/Panel';
import { PanelHeader } from '@/ui/drawers/PanelHeader';
import { SettingsNotificationContainer } from './settingsAlerts';

type SubPanelProps = {
  visible: boolean;
  onPressBack: () => void;
  /** Called when the user presses the device's back button or taps outside the panel. Defaults to `onPressBack`. */
  onRequestClose?: () => void;
  /** Whether the choice differs from the board's saved value. Only then can the user save or discard it. */
  isChanged: boolean;
  canSave?: boolean;
  onPressDiscard: () => void;
  onPressSave: () => void;
  Title: ReactElement;
  children?: ReactNode;
};

/** A panel on top of the settings in which the user chooses one value, such as the wallpaper. */
export function SubPanel({
  visible,
  onPressBack,
  onRequestClose = onPressBack,
  isChanged,
  canSave = true,
  onPressDiscard,
  onPressSave,
  Title,
  children,
}: SubPanelProps) {
  const { __ } = useTranslation();
  const { isMobile } = useLayout();

  return (
    <Panel
      visible={visible}
      onRequestClose={onRequestClose}
      slideDirection={isMobile ? 'fromBottom' : 'fromEnd'}
      safeAreaEdges={['left', 'right']}
      isBackgroundDimmed={false}
    >
      <PanelHeader
        StartContent={
          isChanged ? (
            <PlainButton
              title={__('Discard')}
              titleVariant="body-sm-bold"
              onPress={onPressDiscard}
            />
          ) : (
            <IconButton
              icon="chevron_left_center"
              iconSize={20}
              buttonStyle="highlight"
              accessibilityLabel={__('Back')}
              className="flip-natural"
              onPress={onPressBack}
            />
          )
        }
        CenterContent={Title}
        EndContent={
          isChanged ? (
            <TextButton
              title={__('Save')}
              scale="sm"
              buttonStyle="primary"
              disabled={!canSave}
              onPress={onPressSave}
            />
          ) : null
        }
      />
      {children}
      <SettingsNotificationContainer />
    </Panel>
  );
}
