import { useTranslation } from '@/i18n/IntlProvider';
import { SectionContainer } from '../form/SectionContainer';

type AdvancedSectionProps = {
  wallName: string;
  wallNamespace: string;
  /** The last part of the board's present address. */
  defaultName: string;
  wallPublicKey: string;
  /** Empty when the board has none. */
  wallFullLink: string;
  onUpdateWallName: (name: string) => void;
  /** Called when the link lies in the clipboard. */
  onCopyLink: () => void;
};

export function AdvancedSection(_props: AdvancedSectionProps) {
  const { __ } = useTranslation();
  return <SectionContainer title={__('Advanced')} />;
}
