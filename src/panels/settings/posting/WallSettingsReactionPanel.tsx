import { useTranslation } from '@/i18n/IntlProvider';
import type { ReactionType } from '@/surface/responses/reactions';
import { AppText } from '@/ui/text/AppText';
import { useChoice } from '../keptState';
import { SubPanel } from '../SubPanel';
import { canSaveReaction, isReactionChanged, type ReactionChoice } from './reactionChoice';
import { WallSettingsReactionList } from './WallSettingsReactionList';

type WallSettingsReactionPanelProps = {
  visible: boolean;
  goBack: () => void;
  currentIsReactable: boolean;
  currentReaction: ReactionType | null;
  currentMaxGrade: number | null;
  onSubmitReactionType: (type: ReactionType | null, maxGrade: number | null) => void;
};

/** Where people choose what viewers can do with posts. */
export function WallSettingsReactionPanel({
  visible,
  goBack,
  currentIsReactable,
  currentReaction,
  currentMaxGrade,
  onSubmitReactionType,
}: WallSettingsReactionPanelProps) {
  const { __ } = useTranslation();
  const saved: ReactionChoice = {
    type: currentIsReactable ? currentReaction : null,
    maxGrade: currentMaxGrade,
  };
  const { choice, choose, forgetChoice } = useChoice('reactions', saved);
  const isChanged = isReactionChanged(choice, saved);

  function revertChange() {
    forgetChoice();
    goBack();
  }

  return (
    <SubPanel
      visible={visible}
      // A choice that was taken back must not outlive what the board has then.
      onPressBack={isChanged ? goBack : revertChange}
      isChanged={isChanged}
      canSave={canSaveReaction(choice)}
      onPressDiscard={revertChange}
      onPressSave={() => {
        onSubmitReactionType(choice.type, choice.maxGrade);
        forgetChoice();
        goBack();
      }}
      Title={
        <AppText variant="heading-3" accessibilityRole="header">
          {__('Reactions')}
        </AppText>
      }
    >
      <WallSettingsReactionList
        isReactable={currentIsReactable}
        selectedReactionType={choice.type}
        maxGrade={choice.maxGrade}
        currentReactionType={currentReaction}
        onSelect={choose}
      />
    </SubPanel>
  );
}
