import { useTranslation } from '@/i18n/IntlProvider';
import { N__ } from '@/i18n/runtime';
import type { IconName } from '@/ui/icons/Icon';

/** Must be in the same order as the categories of the emoji catalogue. */
const sections: { title: string; icon: { selected: IconName; unselected: IconName } }[] = [
  { title: N__('People'), icon: { selected: 'smiley_filled', unselected: 'smiley' } },
  { title: N__('Nature'), icon: { selected: 'teddy_filled', unselected: 'teddy' } },
  { title: N__('Food'), icon: { selected: 'pizza_filled', unselected: 'pizza' } },
  { title: N__('Activity'), icon: { selected: 'ball_filled', unselected: 'ball' } },
  { title: N__('Travel'), icon: { selected: 'car_filled', unselected: 'car' } },
  { title: N__('Objects'), icon: { selected: 'lightbulb_filled', unselected: 'lightbulb' } },
  { title: N__('Symbols'), icon: { selected: 'heart_filled', unselected: 'heart_outline' } },
  { title: N__('Flags'), icon: { selected: 'flag-filled', unselected: 'flag-outline' } },
];

export function useEmojiSections() {
  const { __ } = useTranslation();
  return sections.map((section) => ({
    ...section,
    title: __(section.title),
    showHeaderLabel: false,
  }));
}
