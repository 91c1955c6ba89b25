import { type ReactElement, useEffect, useRef, useState } from 'react';
import {
  type LayoutRectangle,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
} from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useScreenReaderEnabled } from '@/platform/accessibility';
import { useIsMotionReduced } from '@/ui/motion/useAnimationDuration';
import { useReanimatedKeyboardHeight } from '@/ui/motion/useReanimatedKeyboardHeight';
import { View } from '@/ui/primitives';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { firstVisibleSection } from './firstVisibleSection';
import { TabHeader, type TabSection } from './TabHeader';

type ScrollableTabViewProps = {
  sections: (TabSection & { Component: ReactElement })[];
};

/** After a press on a tab the list has come to rest when it was still for so long, in milliseconds. */
const rest = 200;

/** A row of tabs over one long list: a press on a tab scrolls to its section, and scrolling selects the tab. */
export function ScrollableTabView({ sections }: ScrollableTabViewProps) {
  const tailwind = useTailwind();
  const isMotionReduced = useIsMotionReduced();
  const isScreenReaderEnabled = useScreenReaderEnabled();
  const keyboardHeight = useReanimatedKeyboardHeight();
  const aboveKeyboard = useAnimatedStyle(() => ({ paddingBottom: keyboardHeight.get() }));

  const [selectedTabIndex, setSelectedTabIndex] = useState(0);
  const list = useRef<ScrollView>(null);
  const places = useRef<LayoutRectangle[]>([]);
  // Runs while the list is on its way to a pressed tab: what it passes is not selected.
  const passing = useRef<ReturnType<typeof setTimeout>>(undefined);

  function pass() {
    clearTimeout(passing.current);
    passing.current = setTimeout(() => (passing.current = undefined), rest);
  }
  useEffect(() => () => clearTimeout(passing.current), []);

  function selectTab(index: number) {
    if (!isScreenReaderEnabled) pass();
    setSelectedTabIndex(index);
    list.current?.scrollTo({ y: places.current[index]?.y, animated: !isMotionReduced });
  }
  function followList({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    if (passing.current !== undefined) return pass();
    const { contentOffset, layoutMeasurement } = nativeEvent;
    const shown = { top: contentOffset.y, height: layoutMeasurement.height };
    setSelectedTabIndex(firstVisibleSection(places.current, shown));
  }

  return (
    <Animated.View style={[tailwind('flex-1'), aboveKeyboard]}>
      <View className="border-b border-line-dark dark:border-line-light">
        <TabHeader
          sections={sections}
          selectedTabIndex={selectedTabIndex}
          onSelectTab={selectTab}
          tabStyle={tailwind('px-3')}
        />
      </View>
      <ScrollView
        ref={list}
        bounces={false}
        showsVerticalScrollIndicator={false}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={32}
        onScroll={followList}
        contentContainerStyle={tailwind('flex-grow pb-16')}
      >
        {sections.map(({ title, Component }, index) => (
          <View
            key={title}
            onLayout={({ nativeEvent }) => (places.current[index] = nativeEvent.layout)}
          >
            {Component}
          </View>
        ))}
      </ScrollView>
    </Animated.View>
  );
}
