import { useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { ScrollView, View } from '@/ui/primitives';
import { getColor } from '@/ui/theme/palette';
import {
  type DrawConfig,
  eraser,
  foregroundPen,
  isSameCanvasDrawMode,
  pens,
  resolveCanvasColor,
} from './drawMode';
import { ToolButton } from './ToolButton';
import type { DrawTools } from './useDrawTools';

export function PenBar({ tools }: { tools: DrawTools }) {
  const { __ } = useTranslation();
  const { colorScheme, lastPen, changeDrawConfig } = tools;
  const { mode } = tools.drawConfig;
  const isErasing = mode.type === 'eraser';
  const colorOf = (config: DrawConfig) => resolveCanvasColor(config.mode, colorScheme);

  return (
    <View className="flex-row-natural items-center py-1">
      {/* In right-to-left languages, mirror the scroll view so that it starts at the right. */}
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        className="flex-1 flip-natural"
        contentContainerClassName="px-1"
      >
        {pens.map(({ name, config }) => {
          const isSelected = isSameCanvasDrawMode(config.mode, mode);
          return (
            <PressableOpacity
              key={name}
              accessibilityRole="button"
              accessibilityLabel={__(name)}
              accessibilityState={{ selected: isSelected }}
              className="w-11 h-11 items-center justify-center"
              onPress={() => changeDrawConfig(config)}
            >
              <View
                className="p-0.5 rounded-md border-2"
                style={{ borderColor: isSelected ? getColor('canary') : 'transparent' }}
              >
                <View className="w-6 h-6 rounded-sm" style={{ backgroundColor: colorOf(config) }} />
              </View>
            </PressableOpacity>
          );
        })}
      </ScrollView>
      <ToolButton
        icon="edit"
        label={__('Pen')}
        color={colorOf(lastPen)}
        isDisabled={mode.type === 'defaultForeground'}
        onPress={() => changeDrawConfig(lastPen)}
      />
      <ToolButton
        icon="erase"
        label={__('Eraser')}
        color={isErasing ? getColor('canary') : colorOf(foregroundPen)}
        isSelected={isErasing}
        onPress={() => changeDrawConfig(eraser)}
      />
    </View>
  );
}
