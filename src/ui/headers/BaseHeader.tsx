import { type ComponentType, type ReactElement, useState } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { View } from '../primitives';
import { Slot, type SlotContent } from '../Slot';
import { AppText } from '../text/AppText';
import type { TextVariant } from '../text/textStyles';
import { useMeasuredSize } from './useMeasuredSize';

export type BaseHeaderProps = {
  LeadingContent?: SlotContent;
  /** A string becomes the title. Other content fills the space between the leading and trailing content. */
  CenterContent?: string | ReactElement | ComponentType;
  TrailingContent?: SlotContent;
  titleVariant?: TextVariant;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
};

/** A header row whose title stays centred, even if one side is wider than the other. */
export function BaseHeader({
  LeadingContent,
  CenterContent,
  TrailingContent,
  titleVariant = 'heading-3',
  titleStyle,
  style,
}: BaseHeaderProps) {
  const [leading, measureLeading] = useMeasuredSize(Boolean(LeadingContent));
  const [trailing, measureTrailing] = useMeasuredSize(Boolean(TrailingContent));
  const leadingWidth = leading?.width ?? 0;
  const trailingWidth = trailing?.width ?? 0;
  // The space on each side of the title. It never shrinks, because the title would then move each time the content of a
  // side changes.
  const [titleInset, setTitleInset] = useState(0);
  const widerSide = Math.max(leadingWidth, trailingWidth);
  if (widerSide > titleInset) setTitleInset(widerSide);

  return (
    <View className="min-h-10 flex-row-natural items-center" style={style}>
      {LeadingContent && (
        <View onLayout={measureLeading}>
          <Slot content={LeadingContent} />
        </View>
      )}
      {typeof CenterContent === 'string' ? (
        <>
          <SideSpacer width={titleInset - leadingWidth} />
          <AppText
            variant={titleVariant}
            accessibilityRole="header"
            numberOfLines={1}
            className="flex-auto mx-4 text-center"
            style={titleStyle}
          >
            {CenterContent}
          </AppText>
          <SideSpacer width={titleInset - trailingWidth} />
        </>
      ) : (
        CenterContent && (
          <View className={['flex-1', LeadingContent && 'ms-4', TrailingContent && 'me-4']}>
            <Slot content={CenterContent} />
          </View>
        )
      )}
      {TrailingContent && (
        <View className="ms-auto" onLayout={measureTrailing}>
          <Slot content={TrailingContent} />
        </View>
      )}
    </View>
  );
}

/**
 * Fills the space next to the narrower side so that the title stays centred. Shrinks before the title is truncated.
 */
const SideSpacer = ({ width }: { width: number }) => <View style={{ width, flexShrink: 1e6 }} />;
