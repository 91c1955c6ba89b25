import { type ReactElement, Fragment, useEffect, useEffectEvent, useRef } from 'react';
import {
  Keyboard,
  type LayoutRectangle,
  ScrollView,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { useIsMotionReduced } from '@/ui/motion/useAnimationDuration';
import { Pressable, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { useTailwind } from '@/ui/theme/TailwindContainer';

export type TabSection = {
  title: string;
  icon?: IconName | { selected: IconName; unselected: IconName };
  /** Whether the tab shows the title beside the icon. */
  showHeaderLabel?: boolean;
};

type TabHeaderProps = {
  sections: TabSection[];
  selectedTabIndex?: number;
  onSelectTab: (index: number) => void;
  TabHeadersDivider?: ReactElement;
  tabStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

/** A row of tabs that scrolls to keep the selected tab visible. */
export function TabHeader({
  sections,
  selectedTabIndex,
  onSelectTab,
  TabHeadersDivider,
  tabStyle,
  style,
}: TabHeaderProps) {
  const tailwind = useTailwind();
  const isMotionReduced = useIsMotionReduced();
  const tabBar = useRef<ScrollView>(null);
  const tabs = useRef<LayoutRectangle[]>([]);

  const showTab = useEffectEvent((index: number) => {
    const tab = tabs.current[index];
    if (tab) tabBar.current?.scrollTo({ x: tab.x - tab.width / 2, animated: !isMotionReduced });
  });
  useEffect(() => {
    if (selectedTabIndex !== undefined) showTab(selectedTabIndex);
  }, [selectedTabIndex]);

  // Horizontal scroll views always start at the left. In right-to-left languages, the whole view is mirrored to start
  // at the right, and each tab is mirrored back.
  return (
    <ScrollView
      ref={tabBar}
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      accessibilityRole="menu"
      style={[tailwind('flex-grow-0 flip-natural'), style]}
      contentContainerStyle={tailwind('flex-grow justify-around')}
    >
      {sections.map((section, index) => (
        <Fragment key={index}>
          {index > 0 && TabHeadersDivider}
          <View
            className="flip-natural"
            onLayout={({ nativeEvent }) => (tabs.current[index] = nativeEvent.layout)}
          >
            <Tab
              section={section}
              isSelected={section.title === sections[selectedTabIndex ?? -1]?.title}
              style={tabStyle}
              onPress={() => {
                // Close the keyboard, because it would cover most of the section.
                Keyboard.dismiss();
                onSelectTab(index);
              }}
            />
          </View>
        </Fragment>
      ))}
    </ScrollView>
  );
}

type TabProps = {
  section: TabSection;
  isSelected: boolean;
  style: StyleProp<ViewStyle>;
  onPress: () => void;
};

function Tab({ section, isSelected, style, onPress }: TabProps) {
  const { title, icon, showHeaderLabel = true } = section;
  const glyph = typeof icon === 'object' ? icon[isSelected ? 'selected' : 'unselected'] : icon;
  const color = isSelected ? 'text-selection-light dark:text-selection-dark' : secondaryTextClass;

  return (
    <Pressable
      accessibilityRole="menuitem"
      accessibilityState={{ selected: isSelected }}
      accessibilityLabel={title}
      className={[
        'min-h-11 flex-row-natural items-center justify-center gap-x-1 border-b-2',
        isSelected ? 'border-selection-light dark:border-selection-dark' : 'border-transparent',
      ]}
      style={style}
      onPress={onPress}
    >
      {glyph && <Icon name={glyph} size={24} className={color} />}
      {showHeaderLabel && (
        <AppText variant="body-xs-bold" className={color}>
          {title}
        </AppText>
      )}
    </Pressable>
  );
}
