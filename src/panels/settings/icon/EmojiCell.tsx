import type { Emoji } from '@/api/media/emojis';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { OptionImage } from '../OptionImage';

type EmojiCellProps = { emoji: Emoji; selected: boolean; onSelect: (url: string) => void };

export const EmojiCell = ({ emoji, selected, onSelect }: EmojiCellProps) => (
  <PressableOpacity
    accessibilityRole="button"
    accessibilityLabel={emoji.name}
    accessibilityState={{ selected }}
    className={[
      'items-center p-0.5 rounded-xl border-2',
      selected ? 'border-selection-light dark:border-selection-dark' : 'border-transparent',
    ]}
    onPress={() => onSelect(emoji.url)}
  >
    <OptionImage uri={emoji.url} recyclingKey={emoji.name} className="w-10 h-10" />
  </PressableOpacity>
);
