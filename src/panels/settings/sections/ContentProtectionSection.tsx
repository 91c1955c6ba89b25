import { useTranslation } from '@/i18n/IntlProvider';
import type { Wall } from '@/records/Wall';
import { SectionContainer } from '../form/SectionContainer';

export type ContentModeration = Exclude<Wall['content_moderation'], 'unknown'>;

type ContentProtectionSectionProps = {
  contentModeration: ContentModeration;
  filterProfanityEnabled: boolean;
  isRemakeable: boolean;
  onUpdateContentModeration: (contentModeration: ContentModeration) => void;
  onUpdateFilterProfanityEnabled: (isOn: boolean) => void;
  onUpdateIsRemakeable: (isOn: boolean) => void;
};

export function ContentProtectionSection(_props: ContentProtectionSectionProps) {
  const { __ } = useTranslation();
  return <SectionContainer title={__('Content protection')} />;
}
