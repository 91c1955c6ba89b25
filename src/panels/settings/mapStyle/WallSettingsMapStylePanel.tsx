import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { MapTheme } from '@/api/boards/backgrounds';
import { useTranslation } from '@/i18n/IntlProvider';
import { ScrollView, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { OptionImage, usePreviewSize } from '../OptionImage';
import { usePreviewedChoice } from '../preservedState';
import { SubPanel } from '../SubPanel';
import { MapItem } from './MapItem';

type WallSettingsMapStylePanelProps = {
  visible: boolean;
  goBack: () => void;
  mapThemes: MapTheme[];
  /** The board's saved theme. It might not be in `mapThemes`. */
  currentThemeId: number;
  onUpdateMapTheme: (themeId: number) => void;
  onSubmitMapTheme: (themeId: number) => void;
};

export function WallSettingsMapStylePanel({
  visible,
  goBack,
  mapThemes,
  currentThemeId,
  onUpdateMapTheme,
  onSubmitMapTheme,
}: WallSettingsMapStylePanelProps) {
  const { __ } = useTranslation();
  const insets = useSafeAreaInsets();
  const previewSize = usePreviewSize();
  const { choice, choose, buttons } = usePreviewedChoice({
    name: 'mapTheme',
    saved: currentThemeId,
    onPreview: onUpdateMapTheme,
    onSubmit: onSubmitMapTheme,
    goBack,
  });
  const selectedTheme = mapThemes.find(({ id }) => id === choice);

  return (
    <SubPanel
      {...buttons}
      visible={visible}
      Title={
        <View className="items-center gap-y-2">
          {selectedTheme && (
            <View className="rounded-xl overflow-hidden" style={previewSize}>
              <OptionImage uri={selectedTheme.preview_url} className="w-full h-full" />
            </View>
          )}
          <AppText variant="body-sm-bold" accessibilityRole="header">
            {__('Map Style')}
          </AppText>
        </View>
      }
    >
      <ScrollView
        contentContainerClassName="px-4"
        contentContainerStyle={{ paddingBottom: Math.max(insets.bottom, 16) }}
      >
        {mapThemes.map((theme) => (
          <MapItem
            key={theme.id}
            item={theme}
            isSelected={theme.id === choice}
            setItem={({ id }) => choose(id)}
          />
        ))}
      </ScrollView>
    </SubPanel>
  );
}
