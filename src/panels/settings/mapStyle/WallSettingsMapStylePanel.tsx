import { useTranslation } from '@/i18n/IntlProvider';
import type { MapTheme } from '@/api/boards/backgrounds';
import { AppText } from '@/ui/text/AppText';
import { SubPanel } from '../SubPanel';

type WallSettingsMapStylePanelProps = {
  visible: boolean;
  goBack: () => void;
  mapThemes: MapTheme[];
  /** The board's own, once it is known. */
  currentMap?: MapTheme;
  onUpdateMapTheme: (themeId: number) => void;
  onSubmitMapTheme: (themeId: number) => void;
};

export function WallSettingsMapStylePanel({ visible, goBack }: WallSettingsMapStylePanelProps) {
  const { __ } = useTranslation();
  return (
    <SubPanel
      visible={visible}
      onPressBack={goBack}
      isChanged={false}
      onPressDiscard={goBack}
      onPressSave={goBack}
      Title={<AppText variant="heading-3">{__('Map Style')}</AppText>}
    />
  );
}
