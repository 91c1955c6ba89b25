import { useTranslation } from '@/i18n/IntlProvider';
import { SectionContainer } from '../form/SectionContainer';

type GeneralSectionProps = {
  currentTitle: string;
  currentDescription: string;
  iconImageUrl?: string;
  /** Shows it on the board while somebody types. */
  onUpdateTitle: (title: string) => void;
  onSubmitTitle: (title: string) => void;
  onUpdateDescription: (description: string) => void;
  onSubmitDescription: (description: string) => void;
  /** Opens the choice of icons. */
  onUpdateActivePanel: () => void;
};

export function GeneralSection(_props: GeneralSectionProps) {
  const { __ } = useTranslation();
  return <SectionContainer title={__('Heading')} />;
}
