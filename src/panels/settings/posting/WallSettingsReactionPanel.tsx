import { useTranslation } from '@/i18n/IntlProvider';
import type { ReactionType } from '@/surface/responses/reactions';
import { AppText } from '@/ui/text/AppText';
import { useUnsavedChoice } from '../preservedState';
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
  const { choice, choose, clearChoice } = useUnsavedChoice('reactions', saved);
  const isChanged = isReactionChanged(choice, saved);

  function revertChange() {
    clearChoice();
    goBack();
  }

  return (
    <SubPanel
      visible={visible}
      // If the choice equals the saved value, clear it so that the panel shows later changes by other users.
      onPressBack={isChanged ? goBack : revertChange}
      isChanged={isChanged}
      canSave={canSaveReaction(choice)}
      onPressDiscard={revertChange}
      onPressSave={() => {
        onSubmitReactionType(choice.type, choice.maxGrade);
        clearChoice();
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
