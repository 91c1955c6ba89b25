import { useState } from 'react';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useLocale } from '@/i18n/IntlProvider';
import {
  AppText,
  Icon,
  ItemSeparator,
  PressableOpacity,
  useTailwind,
  useThemeMatcher,
  useWithTiming,
  View,
} from '@/ui';
import type { ContentPickerSearchProviderId } from '../contentPicker';
import type { ContentPickerSearchProvider } from '../providers/searchProvider';
import { getTabIdsToString, shouldUseEqualTabWidths, type TabFrame, tabFrames } from './tabWidths';

type Id = ContentPickerSearchProviderId;

type ContentPickerTabViewProps = {
  providers: ContentPickerSearchProvider[];
  selectedTabId: Id | null;
  onSelectTab: (id: Id) => void;
};

const rowMetrics = { spacing: 4, horizontalPadding: 8, shrunkenLabelWidth: 24 };

/** Tabs for choosing a search provider. If the labels don't fit, the widest ones are replaced by icons. */
export function ContentPickerTabView({
  providers,
  selectedTabId,
  onSelectTab,
}: ContentPickerTabViewProps) {
  const { matchThemeColor } = useThemeMatcher();
  const [rowWidth, setRowWidth] = useState<number>();
  const [measuredLabels, setMeasuredLabels] = useState<Partial<Record<Id, number>>>({});
  const tabs = providers.map(({ id, icon, title, compactTitle }) => ({
    id,
    icon,
    title: compactTitle ?? title,
  }));

  const labelWidths = new Map(tabs.map(({ id }) => [id, measuredLabels[id] ?? 0]));
  const isMeasured = rowWidth !== undefined && tabs.every(({ id }) => id in measuredLabels);
  const shrunkenIds = isMeasured ? getTabIdsToString(labelWidths, rowWidth, rowMetrics) : [];
  const hasEqualWidths = isMeasured && shouldUseEqualTabWidths(labelWidths, rowWidth);
  const frames = isMeasured ? tabFrames(labelWidths, rowWidth, rowMetrics) : undefined;

  return (
    <View
      className="min-h-10 flex-row-natural items-stretch justify-between mx-4"
      style={{ columnGap: rowMetrics.spacing }}
      onLayout={({ nativeEvent }) => setRowWidth(nativeEvent.layout.width)}
    >
      {/* Measure hidden copies of the labels, because a tab that shows an icon has no label to measure. */}
      <View aria-hidden pointerEvents="none" className="absolute inset-0 opacity-0 overflow-hidden">
        {tabs.map(({ id, title }) => (
          <AppText
            key={id}
            variant="body-sm-bold"
            className="absolute top-0 start-0"
            onLayout={({ nativeEvent: { layout } }) =>
              setMeasuredLabels((widths) => ({ ...widths, [id]: layout.width }))
            }
          >
            {title}
          </AppText>
        ))}
      </View>
      {tabs.map(({ id, icon, title }) => {
        const isSelected = id === selectedTabId;
        const color = isSelected
          ? matchThemeColor('selection-light', 'selection-dark')
          : matchThemeColor('dark-text-200', 'light-text-200');
        return (
          <PressableOpacity
            key={id}
            accessibilityRole="button"
            accessibilityLabel={title}
            accessibilityState={{ selected: isSelected }}
            hitSlop={{ top: 2, bottom: 2 }}
            className={['items-center justify-center', hasEqualWidths && 'flex-1']}
            style={{ paddingHorizontal: rowMetrics.horizontalPadding }}
            onPress={() => onSelectTab(id)}
          >
            {shrunkenIds.includes(id) ? (
              <Icon name={icon} size={24} color={color} />
            ) : (
              <AppText variant="body-sm-bold" numberOfLines={1} style={{ color }}>
                {title}
              </AppText>
            )}
          </PressableOpacity>
        );
      })}
      <ItemSeparator className="absolute inset-x-0 bottom-0" />
      {selectedTabId && <Underline frame={frames?.get(selectedTabId)} />}
    </View>
  );
}

function Underline({ frame = { start: 0, width: 0 } }: { frame?: TabFrame }) {
  const tailwind = useTailwind();
  const { rtl } = useLocale();
  const withTiming = useWithTiming();
  const { start, width } = frame;
  const animatedFrame = useAnimatedStyle(() => ({
    [rtl ? 'right' : 'left']: withTiming(start, { duration: 200 }),
    width: withTiming(width, { duration: 200 }),
  }));
  return (
    <Animated.View
      pointerEvents="none"
      style={[
        tailwind(
          'absolute bottom-0 h-[2px] rounded-full bg-selection-light dark:bg-selection-dark',
        ),
        animatedFrame,
      ]}
    />
  );
}
