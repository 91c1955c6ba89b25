import { memo, useMemo } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { ListItem } from '@/ui/lists/ListItem';
import { PressableHighlightListItem } from '@/ui/lists/PressableHighlightListItem';
import { secondaryText } from '@/ui/text/secondaryText';
import { WallSubtitle } from '@/ui/text/WallSubtitle';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useSelectedTextColorStyle } from '@/ui/theme/useTheme';
import { type ListedWall, wallPicture } from './listedWall';

type WallRowProps = {
  wall: ListedWall;
  date: string;
  /** What a screen reader says of the board. */
  label: string;
  onPress?: (wall: ListedWall) => void;
  onPressMore?: (wall: ListedWall) => void;
};

/** A board in the list of a phone, which can hold thousands: each is drawn again only when it changes. */
export const WallRow = memo(function WallRow({
  wall,
  date,
  label,
  onPress,
  onPressMore,
}: WallRowProps) {
  const tailwind = useTailwind();
  const picture = useMemo(() => wallPicture(wall), [wall]);

  return (
    <PressableHighlightListItem
      testID={`${wall.id}`}
      listItemProps={{
        title: wall.title,
        Subtitle: <WallSubtitle Content={wall.builder.displayName} date={date} />,
        LeadingContent: <ListItem.Image bigCurve {...picture} />,
        TrailingContent: onPressMore && (
          <MoreButton boardTitle={wall.title} onPress={() => onPressMore(wall)} />
        ),
        contentContainerStyle: tailwind('px-4'),
        contentContainerAccessibility: {
          accessible: true,
          accessibilityRole: 'button',
          accessibilityLabel: label,
        },
      }}
      onPress={() => onPress?.(wall)}
    />
  );
});

function MoreButton({ boardTitle, onPress }: { boardTitle: string; onPress: () => void }) {
  const { __ } = useTranslation();
  const selectedColorStyle = useSelectedTextColorStyle();
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={__('Show more menu of corkel: %{corkel_title}', {
        corkel_title: boardTitle,
      })}
      className="-my-2 -me-3 w-11 square items-center justify-center"
      onPress={onPress}
    >
      {({ pressed }) => (
        <Icon
          name="more_vertical_thin"
          size={20}
          className={secondaryText}
          style={pressed && selectedColorStyle}
        />
      )}
    </PressableOpacity>
  );
}
