import { memo } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { ListItem } from '@/ui/lists/ListItem';
import { PressableHighlightListItem } from '@/ui/lists/PressableHighlightListItem';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { WallSubtitle } from '@/ui/text/WallSubtitle';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useSelectedTextColorStyle } from '@/ui/theme/useTheme';
import { type ListedWall, getWallPicture } from './listedWall';

type WallRowProps = {
  wall: ListedWall;
  date: string;
  /** The board's label for screen readers. */
  label: string;
  onPress?: (wall: ListedWall) => void;
  onPressMore?: (wall: ListedWall) => void;
};

/** Memoized because the list can contain thousands of boards. */
export const WallRow = memo(function WallRow({
  wall,
  date,
  label,
  onPress,
  onPressMore,
}: WallRowProps) {
  const tailwind = useTailwind();

  return (
    <PressableHighlightListItem
      testID={`${wall.id}`}
      listItemProps={{
        title: wall.title,
        Subtitle: <WallSubtitle Content={wall.builder.displayName} date={date} />,
        LeadingContent: <ListItem.Image bigCurve {...getWallPicture(wall)} />,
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
          className={secondaryTextClass}
          style={pressed && selectedColorStyle}
        />
      )}
    </PressableOpacity>
  );
}
