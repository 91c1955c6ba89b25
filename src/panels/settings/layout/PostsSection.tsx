import { useTranslation } from '@/i18n/IntlProvider';
import type { ReactionType } from '@/surface/responses/reactions';
import type { Wall } from '@/records/Wall';
import type { WallWishArrangement } from '@/records/WallWishArrangement';
import { SectionContainer } from '../form/SectionContainer';

type PostsSectionProps = {
  wallViz: Wall['viz'];
  wishArrangement: WallWishArrangement | null;
  currentReaction: ReactionType | null;
  /** Changes the board at once, without a preview. */
  onUpdateWallViz: (viz: Wall['viz']) => void;
  onUpdateWishArrangement: (arrangement: WallWishArrangement) => void;
  onOpenSortPanel: () => void;
};

export function PostsSection(_props: PostsSectionProps) {
  const { __ } = useTranslation();
  return <SectionContainer title={__('Layout')} />;
}
