import { useTranslation } from '@/i18n/IntlProvider';
import type { ReactionType } from '@/surface/responses/reactions';
import { AppText } from '@/ui/text/AppText';
import { SubPanel } from '../SubPanel';

type WallSettingsReactionPanelProps = {
  visible: boolean;
  goBack: () => void;
  currentIsReactable: boolean;
  currentReaction: ReactionType | null;
  currentMaxGrade: number | null;
  onSubmitReactionType: (type: ReactionType | null, maxGrade: number | null) => void;
};

export function WallSettingsReactionPanel({ visible, goBack }: WallSettingsReactionPanelProps) {
  const { __ } = useTranslation();
  return (
    <SubPanel
      visible={visible}
      onPressBack={goBack}
      isChanged={false}
      onPressDiscard={goBack}
      onPressSave={goBack}
      Title={<AppText variant="heading-3">{__('Reactions')}</AppText>}
    />
  );
}
