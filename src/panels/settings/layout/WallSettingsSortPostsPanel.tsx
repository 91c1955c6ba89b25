import { Fragment } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/IntlProvider';
import { WishSortCategory } from '@/records/WallWishArrangement';
import type { ReactionType } from '@/surface/responses/reactions';
import { QuarnelListDivider } from '@/ui/lists/QuarnelListDivider';
import { ScrollView } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { RadioListItem } from '../form/RadioListItem';
import { SectionContainer } from '../form/SectionContainer';
import { SubPanel } from '../SubPanel';
import { useSortCategoryGroups } from './useSortCategoryGroups';

type NewWishLocation = 'top' | 'bottom';

type WallSettingsSortPostsPanelProps = {
  visible: boolean;
  goBack: () => void;
  currentSortCategory: WishSortCategory;
  /** The user's choice, which the board previews until the user saves or discards it. */
  selectedSortCategory: WishSortCategory;
  currentIsReactable: boolean;
  currentReaction: ReactionType | null;
  onPreviewSortCategory: (category: WishSortCategory) => void;
  onUpdateSortCategory: (category: WishSortCategory) => void;
  onPreviewNewWishLocation: (location: NewWishLocation) => void;
  onUpdateNewWishLocation: (location: NewWishLocation) => void;
};

/** The manual sort orders also determine where the board adds new posts. */
const newWishLocations: Partial<Record<WishSortCategory, NewWishLocation>> = {
  [WishSortCategory.ManualNewPostsFirst]: 'top',
  [WishSortCategory.ManualNewPostsLast]: 'bottom',
};

export function WallSettingsSortPostsPanel({
  visible,
  goBack,
  currentSortCategory,
  selectedSortCategory,
  currentIsReactable,
  currentReaction,
  onPreviewSortCategory,
  onUpdateSortCategory,
  onPreviewNewWishLocation,
  onUpdateNewWishLocation,
}: WallSettingsSortPostsPanelProps) {
  const { __ } = useTranslation();
  const insets = useSafeAreaInsets();
  const groups = useSortCategoryGroups({ reaction: currentIsReactable ? currentReaction : null });

  const getNewLocation = (category: WishSortCategory) =>
    category === currentSortCategory ? undefined : newWishLocations[category];

  function choose(category: WishSortCategory) {
    onPreviewSortCategory(category);
    const location = getNewLocation(category);
    if (location) onPreviewNewWishLocation(location);
  }
  function discard() {
    choose(currentSortCategory);
    goBack();
  }
  function save() {
    onUpdateSortCategory(selectedSortCategory);
    const location = getNewLocation(selectedSortCategory);
    if (location) onUpdateNewWishLocation(location);
    goBack();
  }

  return (
    <SubPanel
      visible={visible}
      isChanged={selectedSortCategory !== currentSortCategory}
      onPressBack={goBack}
      onPressDiscard={discard}
      onPressSave={save}
      Title={
        <AppText variant="heading-3" accessibilityRole="header">
          {__('Sort')}
        </AppText>
      }
    >
      <ScrollView contentContainerStyle={{ paddingBottom: Math.max(insets.bottom, 48) }}>
        {groups.map(({ key, title, data }) => (
          <SectionContainer key={key} title={title}>
            {data.map((option, index) => (
              <Fragment key={option.category}>
                {index > 0 && <QuarnelListDivider />}
                <RadioListItem
                  icon={option.icon}
                  title={option.title}
                  selected={option.category === selectedSortCategory}
                  onPress={() => choose(option.category)}
                />
              </Fragment>
            ))}
          </SectionContainer>
        ))}
      </ScrollView>
    </SubPanel>
  );
}
