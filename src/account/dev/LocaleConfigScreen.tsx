/*
 * Lists the supported locales and stores the code of the tapped one in the Redux store as the
 * debug locale. The checkmark follows the stored value, not local state, so a tap travels through
 * the store and back before the row changes. A header button sets the value to null, which leaves
 * no row checked.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { FlatList } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { selectDebugLocale } from '@/core/store/selectors';
import { setDebugLocale } from '@/core/store/smallSlices';
import { supportedLocales } from '@/i18n/locales';
import { PlainIconButton } from '@/ui/buttons/PlainIconButton';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { ItemSeparator } from '@/ui/fields/ItemSeparator';
import { Icon } from '@/ui/icons/Icon';
import { AppText } from '@/ui/text/AppText';
import { useThemeMatcher } from '@/ui/theme/useTheme';

/** Overrides the app's language until the next restart, without changing the user's own setting. */
export function LocaleConfigScreen() {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const debugLocale = useSelector(selectDebugLocale);
  const { matchThemeColor } = useThemeMatcher();

  // A layout effect runs before the screen is painted, so the header doesn't first appear without
  // its button.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <PlainIconButton
          icon="undo_outline"
          accessibilityLabel="Follow the user's language"
          onPress={() => dispatch(setDebugLocale(null))}
        />
      ),
    });
  }, [navigation, dispatch]);

  // Each item is a `[code, { name }]` pair, and the code doubles as the list key because an
  // object's keys are unique. `extraData` tells the list that its rows also depend on the selected
  // code, which isn't part of `data`.
  return (
    <FlatList
      data={Object.entries(supportedLocales)}
      keyExtractor={([code]) => code}
      ItemSeparatorComponent={ItemSeparator}
      extraData={debugLocale}
      renderItem={({ item: [code, { name }] }) => (
        <PressableOpacity
          accessibilityRole="button"
          accessibilityState={{ selected: code === debugLocale }}
          className="min-h-11 flex-row-natural items-center justify-between px-4"
          onPress={() => dispatch(setDebugLocale(code))}
        >
          <AppText variant="body-copy">{name}</AppText>
          {code === debugLocale && (
            <Icon
              name="checkmark_thicker"
              size={14}
              color={matchThemeColor('selection-light', 'selection-dark')}
            />
          )}
        </PressableOpacity>
      )}
    />
  );
}
