import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { useFormFactor } from '@/core/layout/useLayout';
import { selectAuthLang } from '@/core/store/selectors';
import { supportedLocales } from '@/i18n/locales';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { ItemSeparator } from '@/ui/fields/ItemSeparator';
import { Icon } from '@/ui/icons/Icon';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { useMiscOptions } from './useMiscOptions';

type AccessibilityListProps = {
  onPressHelp: () => void;
  onPressAccessibility: () => void;
  onPressLanguage: () => void;
};

export function AccessibilityList({
  onPressHelp,
  onPressAccessibility,
  onPressLanguage,
}: AccessibilityListProps) {
  const { help, accessibility, language } = useMiscOptions();
  const isPhone = useFormFactor() === 'mobile';
  const currentLanguage = supportedLocales[useSelector(selectAuthLang)]?.name;

  return (
    <>
      <Entry title={help} onPress={onPressHelp} />
      <ItemSeparator className="sm:hidden" />
      <Entry title={accessibility} onPress={onPressAccessibility} />
      <ItemSeparator className="sm:hidden" />
      <Entry title={language} onPress={onPressLanguage}>
        <AppText variant="body-xs" className={['ms-auto lg:hidden', secondaryTextClass]}>
          {currentLanguage}
        </AppText>
        <Icon
          name={isPhone ? 'chevron_right_center' : 'disclosure_outline'}
          size={14}
          className={['lg:ms-auto flip-natural', secondaryTextClass]}
        />
      </Entry>
    </>
  );
}

type EntryProps = { title: string; onPress: () => void; children?: ReactNode };

function Entry({ title, onPress, children }: EntryProps) {
  const isPhone = useFormFactor() === 'mobile';
  return (
    <PressableOpacity
      accessibilityRole="button"
      className="flex-row-natural items-center gap-x-2 min-h-12"
      onPress={onPress}
    >
      <AppText variant={isPhone ? 'body-copy' : 'body-sm'}>{title}</AppText>
      {children}
    </PressableOpacity>
  );
}
