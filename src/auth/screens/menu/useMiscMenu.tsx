import { useState } from 'react';
import { delayVisualFeedback } from '@/core/delayVisualFeedback';
import { navigate } from '@/core/navigation/service';
import { configuration } from '@/platform/configuration';
import { AccessibilityList } from './AccessibilityList';
import { LanguageFlatList } from './LanguageFlatList';
import { useMiscOptions } from './useMiscOptions';

/** What the phone's drawer and the tablet's popover show: the entries, and behind one of them the languages. */
export function useMiscMenu(dismiss: () => void) {
  const { help, accessibility } = useMiscOptions();
  const [isChoosingLanguage, setIsChoosingLanguage] = useState(false);

  function openPage(title: string, uri: string) {
    dismiss();
    delayVisualFeedback(() => navigate('AccessibilityWebScreen', { title, uri }));
  }

  return {
    isChoosingLanguage,
    showEntries: () => setIsChoosingLanguage(false),
    content: isChoosingLanguage ? (
      <LanguageFlatList />
    ) : (
      <AccessibilityList
        onPressHelp={() => openPage(help, `${configuration.helpUrl}/l/en`)}
        onPressAccessibility={() =>
          openPage(accessibility, `https://${configuration.rootHost}/about/accessibility`)
        }
        onPressLanguage={() => setIsChoosingLanguage(true)}
      />
    ),
  };
}
