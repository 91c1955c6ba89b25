import { Fragment } from 'react';
// React Native's own ScrollView can't scroll inside a drawer, because the drawer captures the gesture.
import { ScrollView } from 'react-native-gesture-handler';
import { useDispatch, useSelector } from 'react-redux';
import { setAuthLang } from '@/core/store/appActions';
import { selectAuthLang } from '@/core/store/selectors';
import { supportedLocales } from '@/i18n/locales';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { ItemSeparator } from '@/ui/fields/ItemSeparator';
import { Icon } from '@/ui/icons/Icon';
import { AppText } from '@/ui/text/AppText';
import { useSelectedTextColorStyle } from '@/ui/theme/useTheme';

/** The languages for the signed-out screens. Selecting a language applies it immediately. */
export function LanguageFlatList() {
  const current = useSelector(selectAuthLang);
  const dispatch = useDispatch();

  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={{ height: 264 }}>
      {Object.entries(supportedLocales).map(([locale, { name }], index) => (
        <Fragment key={locale}>
          {index > 0 && <ItemSeparator />}
          <LanguageRow
            name={name}
            isCurrent={locale === current}
            onPress={() => dispatch(setAuthLang({ lang: locale }))}
          />
        </Fragment>
      ))}
    </ScrollView>
  );
}

type LanguageRowProps = { name: string; isCurrent: boolean; onPress: () => void };

function LanguageRow({ name, isCurrent, onPress }: LanguageRowProps) {
  const selectedStyle = useSelectedTextColorStyle();
  return (
    <PressableOpacity
      accessibilityRole="radio"
      accessibilityState={{ checked: isCurrent }}
      className="flex-row-natural items-center justify-between min-h-11"
      onPress={isCurrent ? undefined : onPress}
    >
      <AppText variant="body-sm">{name}</AppText>
      {isCurrent && <Icon name="checkmark_thicker" size={12} style={selectedStyle} />}
    </PressableOpacity>
  );
}
