/*
 * Draws one search result as a picture with an optional badge, title and subtitle, and makes the
 * whole cell tappable. The button lies behind the picture and text, which let touches fall through
 * to it. The press state therefore travels from the button up to the outer view, which paints the
 * highlight. The picture and plain texts are hidden from screen readers, so the button's label has
 * to speak for them.
 */
import type { ReactNode } from 'react';
import {
  AppText,
  Pressable,
  ProcessedExpoImage,
  secondaryTextClass,
  usePressedState,
  View,
} from '@/ui';
import type { ClassName } from '@/ui/primitives';
import type { TextVariant } from '@/ui/text/textStyles';

/** Shown while a cell's picture is loading. */
const placeholderColors = [
  '#FFA0A0',
  '#667EFC',
  '#B2F6B9',
  '#FFD954',
  '#AD94F3',
  '#FEB8FF',
  '#A5FFEF',
  '#FFC195',
];

type ContentPickerSearchResultCellProps = {
  index: number;
  /** The accessibility label of the whole cell. */
  label: string;
  /**
   * When absent, the cell keeps showing its placeholder color at the given aspect ratio.
   */
  thumbnailUrl?: string;
  /**
   * Width divided by height, so 1.8 is a wide picture and the default of 1 is a square.
   */
  thumbnailAspectRatio?: number;
  /** Shown in the corner of the picture. */
  badge?: ReactNode;
  title?: string;
  titleVariant?: TextVariant;
  titleClassName?: ClassName;
  /**
   * A string is styled and made transparent to touches here. Any other node is rendered as it is,
   * so it must let touches through by itself wherever it isn't interactive.
   */
  subtitle?: ReactNode;
  subtitleClassName?: ClassName;
  onPress: () => void;
};

export function ContentPickerSearchResultCell({
  index,
  label,
  thumbnailUrl,
  thumbnailAspectRatio = 1,
  badge,
  title,
  titleVariant = 'body-sm-bold',
  titleClassName,
  subtitle,
  subtitleClassName = secondaryTextClass,
  onPress,
}: ContentPickerSearchResultCellProps) {
  const { pressed, ...pressHandlers } = usePressedState();
  // The colors repeat after eight cells: index 10 gives 10 % 8 = 2, the third color. A cell keeps
  // its color across renders as long as its index stays the same.
  const backgroundColor = placeholderColors[index % placeholderColors.length];

  return (
    <View
      className={['flex-1 rounded-xl', pressed && 'bg-light-ui-200 dark:bg-dark-ui-200']}
      style={{ minWidth: 0 }}
    >
      {/* Place the button behind the content instead of around it, because the subtitle may contain a link, and a
          button can't contain links. */}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        className="absolute inset-0 rounded-xl"
        onPress={onPress}
        {...pressHandlers}
      />
      <View
        aria-hidden
        pointerEvents="none"
        className="rounded-xl overflow-hidden"
        style={{ backgroundColor, aspectRatio: thumbnailAspectRatio }}
      >
        {thumbnailUrl && (
          <ProcessedExpoImage
            source={{ uri: thumbnailUrl }}
            contentFit="cover"
            className="absolute inset-0"
          />
        )}
        {badge && <View className="absolute bottom-2 end-2">{badge}</View>}
      </View>
      {(title || subtitle) && (
        <View pointerEvents="box-none" className="gap-y-1 px-1 py-2">
          {title && (
            <View aria-hidden pointerEvents="none">
              <AppText variant={titleVariant} className={titleClassName}>
                {title}
              </AppText>
            </View>
          )}
          {typeof subtitle === 'string' ? (
            <View aria-hidden pointerEvents="none">
              <AppText variant="body-xs" className={subtitleClassName}>
                {subtitle}
              </AppText>
            </View>
          ) : (
            subtitle
          )}
        </View>
      )}
    </View>
  );
}
