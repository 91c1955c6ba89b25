import { useTranslation } from '@/i18n/IntlProvider';
import type { Wall } from '@/records/Wall';
import type { WallWishArrangement } from '@/records/WallWishArrangement';
import type { ReactionType } from '@/surface/responses/reactions';
import { QuarnelListDivider } from '@/ui/lists/QuarnelListDivider';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { PickerMenuItem } from '../form/PickerMenuItem';
import { SectionContainer } from '../form/SectionContainer';
import { SwitchMenuItem } from '../form/SwitchMenuItem';
import { ValueWithIcon } from '../form/ValueWithIcon';
import { FormatMenuItem } from '../layout/FormatMenuItem';
import { useLayoutCapabilities } from '../layout/useLayoutCapabilities';
import { useSortSummary } from '../layout/useSortSummary';

type LayoutSectionProps = {
  wallViz: Wall['viz'];
  wishArrangement: WallWishArrangement | null;
  currentReaction: ReactionType | null;
  /** Changes the board immediately, without a preview. */
  onUpdateWallViz: (viz: Wall['viz']) => void;
  onUpdateGrouping: (grouping: Pick<WallWishArrangement, 'group_by' | 'is_sectionable'>) => void;
  onOpenSortPanel: () => void;
};

export function LayoutSection({
  wallViz,
  wishArrangement,
  currentReaction,
  onUpdateWallViz,
  onUpdateGrouping,
  onOpenSortPanel,
}: LayoutSectionProps) {
  const { __ } = useTranslation();
  const { canChangeFormat, canGroup } = useLayoutCapabilities(wallViz);
  const sorting = useSortSummary(wishArrangement?.sort_by, currentReaction);

  const updateGroupPostsBySection = (isOn: boolean) =>
    onUpdateGrouping({ group_by: isOn ? 'section' : null, is_sectionable: isOn });

  return (
    <SectionContainer title={__('Layout')}>
      {canChangeFormat && <FormatMenuItem wallViz={wallViz} onUpdateWallViz={onUpdateWallViz} />}
      {canGroup && (
        <>
          {canChangeFormat && <QuarnelListDivider />}
          <SwitchMenuItem
            title={__('Group posts by section')}
            value={wishArrangement?.group_by === 'section'}
            onChangeValue={updateGroupPostsBySection}
          />
          {sorting && (
            <>
              <QuarnelListDivider />
              <PickerMenuItem
                title={__('Sort')}
                description={__('Choose how posts are ordered.')}
                SelectedItem={<ValueWithIcon {...sorting} iconClassName={secondaryTextClass} />}
                onPress={onOpenSortPanel}
              />
            </>
          )}
        </>
      )}
    </SectionContainer>
  );
}
