import { type ReactElement, useRef, useState } from 'react';
import {
  type LayoutRectangle,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
} from 'react-native';
import { keyboardDismissProps } from '@/platform/keyboardDismissProps';
import { KeyboardAvoidingArea } from '@/ui/KeyboardAvoidingArea';
import { useIsMotionReduced } from '@/ui/motion/useAnimationDuration';
import { View } from '@/ui/primitives';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { findFirstVisibleSection } from './findFirstVisibleSection';
import { TabHeader, type TabSection } from './TabHeader';
import { useAutoScrollDetector } from './useAutoScrollDetector';

type ScrollableTabViewProps = {
  sections: (TabSection & { Component: ReactElement })[];
};

/** A tab bar above a long list of sections. Pressing a tab scrolls to its section, and scrolling selects the tab. */
export function ScrollableTabView({ sections }: ScrollableTabViewProps) {
  const tailwind = useTailwind();
  const isMotionReduced = useIsMotionReduced();

  const [selectedTabIndex, setSelectedTabIndex] = useState(0);
  const list = useRef<ScrollView>(null);
  const layouts = useRef<LayoutRectangle[]>([]);
  const autoScrollDetector = useAutoScrollDetector();

  function selectTab(index: number) {
    autoScrollDetector.start();
    setSelectedTabIndex(index);
    list.current?.scrollTo({ y: layouts.current[index]?.y, animated: !isMotionReduced });
  }
  function handleScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    if (autoScrollDetector.isScrolling()) return;
    const { contentOffset, layoutMeasurement } = nativeEvent;
    const viewport = { top: contentOffset.y, height: layoutMeasurement.height };
    setSelectedTabIndex(findFirstVisibleSection(layouts.current, viewport));
  }

  return (
    <KeyboardAvoidingArea>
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
        {...keyboardDismissProps}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={32}
        onScroll={handleScroll}
        contentContainerStyle={tailwind('flex-grow pb-16')}
      >
        {sections.map(({ title, Component }, index) => (
          <View
            key={title}
            onLayout={({ nativeEvent }) => (layouts.current[index] = nativeEvent.layout)}
          >
            {Component}
          </View>
        ))}
      </ScrollView>
    </KeyboardAvoidingArea>
  );
}
