import { useRef } from 'react';
import { View as NativeView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useFormFactor } from '@/core/layout/useLayout';
import { useTranslation } from '@/i18n/IntlProvider';
import type { MenuRect } from '@/surface/menu/WishMenuManifest';
import { PlainIconButton } from '@/ui/buttons/PlainIconButton';
import { View } from '@/ui/primitives';
import { PostPager } from './PostPager';
import { HEADER_HEIGHT } from './postPanel';

type PostTopBarProps = {
  currentPostIndex: number | null;
  postCount: number | null;
  isPanelOpen: boolean;
  onTogglePanel: () => void;
  onPressClose: () => void;
  onPressPrev: () => void;
  onPressNext: () => void;
  /** On tablets, receives the button's position so that the menu can open below it. */
  onPressMore: (trigger?: MenuRect) => void;
};

export function PostTopBar({
  currentPostIndex,
  postCount,
  isPanelOpen,
  onTogglePanel,
  onPressClose,
  onPressPrev,
  onPressNext,
  onPressMore,
}: PostTopBarProps) {
  const { __ } = useTranslation();
  const isTablet = useFormFactor() === 'tablet';
  const insets = useSafeAreaInsets();
  const moreButton = useRef<NativeView>(null);

  function openMenu() {
    if (!isTablet) return onPressMore();
    moreButton.current?.measureInWindow((x, y, width, height) =>
      onPressMore({ x, y, width, height }),
    );
  }

  return (
    <View
      className="absolute inset-x-0 top-0 flex-row-natural items-center"
      style={{
        marginTop: insets.top,
        marginLeft: insets.left,
        marginRight: insets.right,
        height: HEADER_HEIGHT,
      }}
    >
      {/* Both ends of the bar have the same width so that the pager is centred. */}
      <View className="flex-row-natural w-20 px-1">
        <PlainIconButton
          icon="close-thin"
          accessibilityLabel={__('Close')}
          onPress={onPressClose}
        />
      </View>
      <View className="flex-1 items-center">
        {currentPostIndex !== null && postCount ? (
          <PostPager
            index={currentPostIndex}
            count={postCount}
            onPressPrev={onPressPrev}
            onPressNext={onPressNext}
          />
        ) : null}
      </View>
      <View className="flex-row-natural w-20">
        <PlainIconButton
          icon="note-outline"
          activeIcon="note_filled"
          active={isPanelOpen}
          accessibilityLabel={__('Details')}
          accessibilityState={{ expanded: isPanelOpen }}
          className="flip-natural"
          onPress={onTogglePanel}
        />
        <NativeView ref={moreButton} collapsable={false}>
          <PlainIconButton
            icon="dot_3_horizontal"
            accessibilityLabel={__('More')}
            onPress={openMenu}
          />
        </NativeView>
      </View>
    </View>
  );
}
