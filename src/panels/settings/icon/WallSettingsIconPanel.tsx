import { useTranslation } from '@/i18n/IntlProvider';
import type { UploadMedia } from '../upload/useUploadMedia';
import { AppText } from '@/ui/text/AppText';
import { SubPanel } from '../SubPanel';

type WallSettingsIconPanelProps = {
  visible: boolean;
  goBack: () => void;
  /** Empty when the board has none. */
  currentIconUrl: string;
  onPreviewIcon: (url: string) => void;
  onSubmitIcon: (url: string) => void;
  onUploadMedia: UploadMedia;
  onCancelUploadMedia: () => void;
};

export function WallSettingsIconPanel({ visible, goBack }: WallSettingsIconPanelProps) {
  const { __ } = useTranslation();
  return (
    <SubPanel
      visible={visible}
      onPressBack={goBack}
      isChanged={false}
      onPressDiscard={goBack}
      onPressSave={goBack}
      Title={<AppText variant="heading-3">{__('Icon')}</AppText>}
    />
  );
}
