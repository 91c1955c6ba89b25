import { useTranslation } from '@/i18n/IntlProvider';
import type { Wall } from '@/records/Wall';
import { SectionContainer } from '../form/SectionContainer';

type AppearanceSectionProps = {
  themeLabel: string;
  /** Empty when there is none. */
  themeImageUrl: string;
  shouldBlur: boolean;
  onSelectTheme: () => void;
  colorScheme: Wall['color_scheme'];
  fontId: number;
  postSize: 'standard' | 'wide';
  wallViz: Wall['viz'];
  onUpdateColorScheme: (colorScheme: 'dark' | 'light') => void;
  onUpdateFont: (fontId: number) => void;
  onUpdatePostSize: (postSize: 'standard' | 'wide') => void;
};

export function AppearanceSection(_props: AppearanceSectionProps) {
  const { __ } = useTranslation();
  return <SectionContainer title={__('Appearance')} />;
}
