import { useState } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import type { ReactionType } from '@/surface/responses/reactions';
import { QuarnelListDivider } from '@/ui/lists/QuarnelListDivider';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { PickerMenuItem } from '../form/PickerMenuItem';
import { SectionContainer } from '../form/SectionContainer';
import { SwitchMenuItem } from '../form/SwitchMenuItem';
import { ValueWithIcon } from '../form/ValueWithIcon';
import { useReactionOptions } from '../posting/useReactionOptions';

type PostingSectionProps = {
  wallAttributionEnabled: boolean;
  wallCommentsEnabled: boolean;
  reactionType: ReactionType | null;
  isReactable: boolean;
  onUpdateAttributionEnabled: (isOn: boolean) => void;
  onUpdateWallCommentsEnabled: (isOn: boolean) => void;
  /** Opens the panel in which the user chooses the type of reaction. */
  onUpdateActivePanel: () => void;
};

export function PostingSection({
  wallAttributionEnabled,
  wallCommentsEnabled,
  reactionType,
  isReactable,
  onUpdateAttributionEnabled,
  onUpdateWallCommentsEnabled,
  onUpdateActivePanel,
}: PostingSectionProps) {
  const { __ } = useTranslation();
  const tailwind = useTailwind();
  const [wereCommentsTurnedOff, setWereCommentsTurnedOff] = useState(false);

  return (
    <SectionContainer title={__('Posts')}>
      <SwitchMenuItem
        title={__('Author and timestamp')}
        description={__('Display author name with timestamp above each post?')}
        value={wallAttributionEnabled}
        onChangeValue={onUpdateAttributionEnabled}
      />
      <QuarnelListDivider />
      <SwitchMenuItem
        title={__('Comments')}
        description={__('Allow viewers to comment on posts?')}
        extraDescription={
          wereCommentsTurnedOff && !wallCommentsEnabled
            ? __('Note: Turning OFF disables new comments. Existing comments stay put.')
            : undefined
        }
        extraDescriptionStyle={tailwind('text-danger-100')}
        value={wallCommentsEnabled}
        onChangeValue={(isOn) => {
          onUpdateWallCommentsEnabled(isOn);
          setWereCommentsTurnedOff(!isOn);
        }}
      />
      <QuarnelListDivider />
      <PickerMenuItem
        title={__('Reactions')}
        description={__('Grade, star, upvote, or like posts?')}
        SelectedItem={<SelectedIcon reactionType={isReactable ? reactionType : null} />}
        onPress={onUpdateActivePanel}
      />
    </SectionContainer>
  );
}

function SelectedIcon({ reactionType }: Pick<PostingSectionProps, 'reactionType'>) {
  const option = useReactionOptions().find(({ type }) => type === reactionType)!;
  const color = reactionType ? 'text-selection-light dark:text-selection-dark' : secondaryTextClass;
  return (
    <ValueWithIcon
      icon={option.filledIcon}
      text={option.title}
      iconClassName={color}
      textClassName={color}
    />
  );
}
