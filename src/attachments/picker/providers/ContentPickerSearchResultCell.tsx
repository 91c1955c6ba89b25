import type { ReactNode } from 'react';
import { AppText, Pressable, ProcessedExpoImage, secondaryText, usePressedState, View } from '@/ui';
import type { ClassName } from '@/ui/primitives';
import type { TextVariant } from '@/ui/text/textStyles';

/** Under pictures that are still on their way: neighbours differ. */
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
  /** Its place in the list. */
  index: number;
  /** What a screen reader says of the whole tile. */
  label: string;
  thumbnailUrl?: string;
  thumbnailAspectRatio?: number;
  /** Lies in the corner of the picture. */
  badge?: ReactNode;
  title?: string;
  titleVariant?: TextVariant;
  titleClassName?: ClassName;
  /** A text, or a row of its own that may hold something to press. */
  subtitle?: ReactNode;
  subtitleClassName?: ClassName;
  onPress: () => void;
};

/** A found picture, film or song: one press anywhere on the tile picks it. */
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
  subtitleClassName = secondaryText,
  onPress,
}: ContentPickerSearchResultCellProps) {
  const { pressed, ...pressHandlers } = usePressedState();
  const backgroundColor = placeholderColors[index % placeholderColors.length];

  return (
    <View
      className={['flex-1 rounded-xl', pressed && 'bg-light-ui-200 dark:bg-dark-ui-200']}
      style={{ minWidth: 0 }}
    >
      {/* Beneath the content and not around it: the subtitle may hold a link, and no button holds another. */}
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
