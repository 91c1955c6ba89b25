import { useLocale, useTranslation } from '@/i18n/IntlProvider';
import { upperCase } from '@/i18n/locales';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { TextButton } from '@/ui/buttons/TextButton';
import { PanelHeader } from '@/ui/drawers/PanelHeader';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import type { CanvasColorScheme } from './drawMode';
import { ToolButton } from './ToolButton';

type DrawingHeaderProps = {
  colorScheme: CanvasColorScheme;
  canUndo: boolean;
  canRedo: boolean;
  onPressUndo: () => void;
  onPressRedo: () => void;
  onChangeColorScheme: (scheme: CanvasColorScheme) => void;
  onPressClose: () => void;
  onPressSave: () => void;
};

export function DrawingHeader({
  colorScheme,
  canUndo,
  canRedo,
  onPressUndo,
  onPressRedo,
  onChangeColorScheme,
  onPressClose,
  onPressSave,
}: DrawingHeaderProps) {
  const { __ } = useTranslation();
  const { standard } = useLocale();
  const inCapitals = (text: string) => upperCase(text, standard);

  const renderColorSchemeButton = (scheme: CanvasColorScheme, title: string) => (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityState={{ selected: colorScheme === scheme }}
      className={[
        'min-h-11 px-2.5 justify-center',
        colorScheme === scheme && 'bg-light-text-200 dark:bg-dark-text-200',
      ]}
      onPress={() => onChangeColorScheme(scheme)}
    >
      <AppText variant="body-xs-bold">{inCapitals(title)}</AppText>
    </PressableOpacity>
  );

  return (
    <PanelHeader
      style={{ paddingTop: 8, paddingBottom: 8 }}
      sideContentContainerStyle={{ minHeight: 44 }}
      StartContent={
        <PlainButton
          title={inCapitals(__('Close'))}
          buttonStyle="primary"
          titleVariant="body-sm-bold"
          onPress={onPressClose}
        />
      }
      CenterContent={
        <View className="flex-row-natural items-center">
          <ToolButton icon="undo" label={__('Undo')} isDisabled={!canUndo} onPress={onPressUndo} />
          <ToolButton icon="redo" label={__('Redo')} isDisabled={!canRedo} onPress={onPressRedo} />
          <View className="flex-row-natural rounded-xl overflow-hidden bg-light-button dark:bg-dark-button">
            {renderColorSchemeButton('dark', __('Black'))}
            {renderColorSchemeButton('light', __('White'))}
          </View>
        </View>
      }
      EndContent={
        <TextButton
          title={inCapitals(__('Save'))}
          buttonStyle="primary"
          scale="sm"
          onPress={onPressSave}
        />
      }
    />
  );
}
