import { useTranslation } from '@/i18n/IntlProvider';
import type { ReactionType } from '@/surface/responses/reactions';
import { SectionContainer } from '../form/SectionContainer';

type PostsSectionProps = {
  wallAttributionEnabled: boolean;
  wallCommentsEnabled: boolean;
  reactionType: ReactionType | null;
  isReactable: boolean;
  onUpdateAttributionEnabled: (isOn: boolean) => void;
  onUpdateWallCommentsEnabled: (isOn: boolean) => void;
  /** Opens the choice of reactions. */
  onUpdateActivePanel: () => void;
};

export function PostsSection(_props: PostsSectionProps) {
  const { __ } = useTranslation();
  return <SectionContainer title={__('Posts')} />;
}
