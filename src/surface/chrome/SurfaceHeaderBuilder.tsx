import { useLocale } from '@/i18n/IntlProvider';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { View } from '@/ui/primitives';
import { WallSubtitle } from '@/ui/text/WallSubtitle';

type SurfaceHeaderBuilderProps = {
  username?: string;
  displayName?: string;
  /** Includes the board's creator. */
  contributorsCount: number;
  onPressUsername: () => void;
  onPressContributors: () => void;
};

/** Shows who created the board and how many others have contributed, such as "Ada + 3". */
export function SurfaceHeaderBuilder(props: SurfaceHeaderBuilderProps) {
  const { username, displayName, contributorsCount, onPressUsername, onPressContributors } = props;
  const { rtl } = useLocale();
  const others = contributorsCount - 1;

  return (
    <View className="flex-row-natural items-center flex-shrink">
      <PressableOpacity
        accessibilityRole="link"
        className="flex-shrink"
        style={lineStyle}
        hitSlop={lineHitSlop}
        disabled={!username}
        onPress={onPressUsername}
      >
        <WallSubtitle.Text content={displayName || username || ''} />
      </PressableOpacity>
      {others > 0 && (
        <PressableOpacity
          accessibilityRole="button"
          style={lineStyle}
          hitSlop={lineHitSlop}
          onPress={onPressContributors}
        >
          <WallSubtitle.Text content={rtl ? `${others} +${space}` : `${space}+ ${others}`} />
        </PressableOpacity>
      )}
    </View>
  );
}

// Use a non-breaking space, because browsers remove a normal space at the start or end of text.
const space = '\u00a0';
const lineHitSlop = { top: 10, bottom: 10 };
// The padding enlarges the touch area, and the negative margin cancels it out so that the layout doesn't change.
const lineStyle = { minWidth: 24, paddingVertical: 4, marginVertical: -4 };
