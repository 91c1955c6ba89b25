import { type ReactElement, useRef, useState } from 'react';
import {
  type LayoutRectangle,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
} from 'react-native';
import { dismissedByPull } from '@/platform/dismissedByPull';
import { AboveKeyboard } from '@/ui/AboveKeyboard';
import { useIsMotionReduced } from '@/ui/motion/useAnimationDuration';
import { View } from '@/ui/primitives';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { firstVisibleSection } from './firstVisibleSection';
import { TabHeader, type TabSection } from './TabHeader';
import { useWayToTab } from './useWayToTab';

type ScrollableTabViewProps = {
  sections: (TabSection & { Component: ReactElement })[];
};

/** A row of tabs over one long list: a press on a tab scrolls to its section, and scrolling selects the tab. */
export function ScrollableTabView({ sections }: ScrollableTabViewProps) {
  const tailwind = useTailwind();
  const isMotionReduced = useIsMotionReduced();

  const [selectedTabIndex, setSelectedTabIndex] = useState(0);
  const list = useRef<ScrollView>(null);
  const places = useRef<LayoutRectangle[]>([]);
  const way = useWayToTab();

  function selectTab(index: number) {
    way.start();
    setSelectedTabIndex(index);
    list.current?.scrollTo({ y: places.current[index]?.y, animated: !isMotionReduced });
  }
  function followList({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    if (way.isPassed()) return;
    const { contentOffset, layoutMeasurement } = nativeEvent;
    const shown = { top: contentOffset.y, height: layoutMeasurement.height };
    setSelectedTabIndex(firstVisibleSection(places.current, shown));
  }

  return (
    <AboveKeyboard>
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
        {...dismissedByPull}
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
    </AboveKeyboard>
  );
}
