import { useTranslation } from '@/i18n/IntlProvider';
import type { ReactionType } from '@/surface/responses/reactions';
import type { WishSortCategory } from '@/records/WallWishArrangement';
import { AppText } from '@/ui/text/AppText';
import { SubPanel } from '../SubPanel';

/** Where new posts are added. */
export type NewWishLocation = 'top' | 'bottom';

type WallSettingsSortPostsPanelProps = {
  visible: boolean;
  goBack: () => void;
  currentSortCategory: WishSortCategory;
  currentIsReactable: boolean;
  currentReaction: ReactionType | null;
  onPreviewSortCategory: (category: WishSortCategory) => void;
  onUpdateSortCategory: (category: WishSortCategory) => void;
  onPreviewNewWishLocation: (location: NewWishLocation) => void;
  onUpdateNewWishLocation: (location: NewWishLocation) => void;
};

export function WallSettingsSortPostsPanel({ visible, goBack }: WallSettingsSortPostsPanelProps) {
  const { __ } = useTranslation();
  return (
    <SubPanel
      visible={visible}
      onPressBack={goBack}
      isChanged={false}
      onPressDiscard={goBack}
      onPressSave={goBack}
      Title={<AppText variant="heading-3">{__('Sort')}</AppText>}
    />
  );
}
