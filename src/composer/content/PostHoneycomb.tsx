import { useEffect, useState, type Dispatch } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';
import { useLocale, useTranslation } from '@/i18n/IntlProvider';
import { N__ } from '@/i18n/runtime';
import { keepFocusProps } from '@/platform/keepFocusProps';
import { Honeycomb } from '@/ui/honeycomb/Honeycomb';
import type { HexagonFillState } from '@/ui/honeycomb/HexagonView';
import { AnimatedIcon, Icon, type IconName } from '@/ui/icons/Icon';
import { resolveHitSlop } from '@/ui/buttons/tappableArea';
import { useAnimationDuration } from '@/ui/motion/useAnimationDuration';
import { View } from '@/ui/primitives';
import { AnimatedAppText } from '@/ui/text/AppText';
import { getColor } from '@/ui/theme/palette';
import { useThemeMatcher } from '@/ui/theme/useTheme';
import {
  fetchAttachmentAttributes,
  showMediaPickerCamera,
  showMediaPickerLibrary,
  switchPanel,
  uploadAttachment,
} from '../store/actions';
import type { PostModalAction } from '../store/postModalReducer';
import { usePostModalContext } from '../store/PostModalStore';
import { useEditingPost } from '../useEditingPost';
import { calculateDisplayProgress } from './displayProgress';

type PostHoneycombProps = {
  honeycombRenderWidth: number;
  style?: StyleProp<ViewStyle>;
};

/** Buttons for attaching something to the post. While an attachment is loading, its progress replaces them. */
export function PostHoneycomb({ honeycombRenderWidth, style }: PostHoneycombProps) {
  const { attachmentStatus } = useEditingPost();
  const { dispatch } = usePostModalContext();
  const { __ } = useTranslation();
  if (attachmentStatus.type === 'uploaded') return null;
  return (
    <View
      // Keep the text field focused. Otherwise, the formatting bar would disappear and these buttons would move away
      // from the finger.
      {...keepFocusProps}
      style={[{ width: honeycombRenderWidth, height: 48, overflow: 'hidden' }, style]}
    >
      {attachmentStatus.type === 'unselected' ? (
        <SourceTray renderWidth={honeycombRenderWidth} dispatch={dispatch} />
      ) : (
        <ProgressTray
          label={attachmentStatus.type === 'uploading' ? __('Uploading...') : __('Loading')}
          renderWidth={honeycombRenderWidth}
          progress={calculateDisplayProgress(attachmentStatus) ?? 0}
        />
      )}
    </View>
  );
}

const hexagonWidth = 32;

const sources = [
  {
    icon: 'photo_video',
    label: N__('Photo and Video Library'),
    color: 'park',
    pick: () => showMediaPickerLibrary({ mediaTypes: ['images', 'videos'], quality: 1 }),
  },
  { icon: 'link', label: N__('Link'), color: 'park', pick: () => switchPanel('link') },
  {
    icon: 'camera',
    label: N__('Camera'),
    color: 'tangerine',
    pick: () => showMediaPickerCamera({ mediaTypes: ['images'] }),
  },
  {
    icon: 'image_search',
    label: N__('Image Search'),
    color: 'tangerine',
    pick: () => switchPanel('imageSearch'),
  },
  {
    icon: 'dot_3_horizontal',
    label: N__('More'),
    color: 'corkel-pink',
    pick: () => switchPanel('contentPicker'),
  },
] as const;

const slotIcon = (name: IconName) =>
  function SlotIcon() {
    return <Icon name={name} size={20} color={getColor('white')} />;
  };
const sourceIcons = sources.map(({ icon }) => slotIcon(icon));

type SourceTrayProps = { renderWidth: number; dispatch: Dispatch<PostModalAction> };

function SourceTray({ renderWidth, dispatch }: SourceTrayProps) {
  const { __ } = useTranslation();
  const { matchThemeColor } = useThemeMatcher();
  return (
    <Honeycomb hexagonWidth={hexagonWidth} renderWidth={renderWidth}>
      {sources.map(({ icon, label, color, pick }, index) => (
        <Honeycomb.Slot
          key={icon}
          position={Honeycomb.position('center', 2 * index - 4)}
          accessibilityLabel={__(label)}
          hitSlop={resolveHitSlop({ width: hexagonWidth, height: 37 })}
          color={getColor(color)}
          pressedColor={matchThemeColor(`${color}-100`, `${color}-800`)}
          renderContent={sourceIcons[index]}
          onPress={() => dispatch(pick())}
        />
      ))}
    </Honeycomb>
  );
}

type ProgressTrayProps = { label: string; renderWidth: number; progress: number };

function ProgressTray({ label, renderWidth, progress }: ProgressTrayProps) {
  const { __ } = useTranslation();
  const { rtl } = useLocale();
  const cancel = useCancel();
  const { value, shown } = useAnimatedProgress(progress);
  // Add a tiny amount before rounding down, because results such as 0.29 * 100 are slightly too small.
  const percent = Math.floor(shown * 100 + 1e-9);

  // The slots below are counted from the end of the row. In left-to-right languages, this is the right end, so reverse
  // the characters.
  const text = [...`${percent}%`];
  if (!rtl) text.reverse();
  return (
    <>
      <View
        accessible
        accessibilityRole="progressbar"
        accessibilityLabel={label}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={percent}
        className="absolute inset-0"
      />
      <Honeycomb hexagonWidth={hexagonWidth} renderWidth={renderWidth} progress={value}>
        {text.map((character, index) => (
          <Honeycomb.Slot
            key={index}
            position={Honeycomb.position('end', index + 2)}
            renderContent={characters[character]}
          />
        ))}
        <Honeycomb.Slot
          position={Honeycomb.position('end', 1)}
          accessibilityLabel={__('Cancel')}
          hitSlop={resolveHitSlop({ width: hexagonWidth, height: 37 })}
          renderContent={CancelIcon}
          onPress={cancel}
        />
      </Honeycomb>
    </>
  );
}

function useCancel() {
  const { editingPostCid: cid, dispatch } = usePostModalContext();
  const { attachmentStatus } = useEditingPost();
  const { cancel } =
    attachmentStatus.type === 'uploading' ? uploadAttachment : fetchAttachmentAttributes;
  return () => {
    if (cid !== null) dispatch(cancel({ cid }));
  };
}

/**
 * Animates the progress. `shown` is the animation's current value, so the percentage counts up while the hexagons fill.
 */
function useAnimatedProgress(progress: number) {
  const [value] = useState(() => new Animated.Value(progress));
  const [shown, setShown] = useState(progress);
  const duration = useAnimationDuration(250);

  useEffect(() => {
    const listener = value.addListener((state) => setShown(state.value));
    return () => value.removeListener(listener);
  }, [value]);

  useEffect(() => {
    if (progress === 0 || progress === 1) return value.setValue(progress);
    const easing = Easing.inOut(Easing.ease);
    Animated.timing(value, { toValue: progress, duration, easing, useNativeDriver: false }).start();
  }, [value, progress, duration]);

  return { value, shown };
}

/** Returns a hexagon's text colour. Filled hexagons need a different one so that their text stays readable. */
function useSlotColor(active: HexagonFillState) {
  const { matchThemeColor } = useThemeMatcher();
  const empty = matchThemeColor('dark-text-300', 'light-text-300');
  const filled = matchThemeColor('light-text', 'dark-text');
  if (typeof active === 'boolean') return active ? filled : empty;
  return active.interpolate({ inputRange: [0, 1], outputRange: [empty, filled] });
}

type SlotContentProps = { active: HexagonFillState };

const characters = Object.fromEntries(
  [...'0123456789%'].map((character) => [
    character,
    function Character({ active }: SlotContentProps) {
      return (
        <AnimatedAppText aria-hidden variant="heading-4" style={{ color: useSlotColor(active) }}>
          {character}
        </AnimatedAppText>
      );
    },
  ]),
);

function CancelIcon({ active }: SlotContentProps) {
  return <AnimatedIcon name="delete" size={18} style={{ color: useSlotColor(active) }} />;
}
