import { type ReactElement, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ScrollView, View } from '@/ui/primitives';
import { TabHeader, type TabSection } from './TabHeader';

type ScrollableTabViewProps = {
  sections: (TabSection & { Component: ReactElement })[];
  style?: StyleProp<ViewStyle>;
};

/** A row of tabs over one long list: a press on a tab scrolls to its section, and scrolling selects the tab. */
export function ScrollableTabView({ sections, style }: ScrollableTabViewProps) {
  const [selectedTabIndex, setSelectedTabIndex] = useState(0);
  return (
    <View className="flex-1" style={style}>
      <TabHeader
        sections={sections}
        selectedTabIndex={selectedTabIndex}
        onSelectTab={setSelectedTabIndex}
      />
      <ScrollView className="flex-1">
        {sections.map(({ title, Component }) => (
          <View key={title}>{Component}</View>
        ))}
      </ScrollView>
    </View>
  );
}
