import { type ComponentType, type ReactElement, useState } from 'react';
import type { LayoutChangeEvent, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { View } from '../primitives';
import { Slot, type SlotContent } from '../Slot';
import { AppText } from '../text/AppText';
import type { TextVariant } from '../text/textStyles';

export type BaseHeaderProps = {
  LeadingContent?: SlotContent;
  /** A text becomes the title; anything else fills the room between the sides. */
  CenterContent?: string | ReactElement | ComponentType;
  TrailingContent?: SlotContent;
  titleVariant?: TextVariant;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
};

/** A row whose title stays in its middle, however wide the sides are. */
export function BaseHeader({
  LeadingContent,
  CenterContent,
  TrailingContent,
  titleVariant = 'heading-3',
  titleStyle,
  style,
}: BaseHeaderProps) {
  // Only grows: a title that moved with every change of a side would be restless.
  const [titleInset, setTitleInset] = useState(0);
  const measureSide = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setTitleInset((inset) => Math.max(inset, layout.width));

  return (
    <View className="min-h-10 flex-row-natural items-center" style={style}>
      {LeadingContent && (
        <View onLayout={measureSide}>
          <Slot content={LeadingContent} />
        </View>
      )}
      {typeof CenterContent === 'string' ? (
        <AppText
          variant={titleVariant}
          accessibilityRole="header"
          numberOfLines={1}
          className="absolute mx-4 text-center"
          style={[{ left: titleInset, right: titleInset }, titleStyle]}
        >
          {CenterContent}
        </AppText>
      ) : (
        CenterContent && (
          <View className={['flex-1', LeadingContent && 'ms-4', TrailingContent && 'me-4']}>
            <Slot content={CenterContent} />
          </View>
        )
      )}
      {TrailingContent && (
        <View className="ms-auto" onLayout={measureSide}>
          <Slot content={TrailingContent} />
        </View>
      )}
    </View>
  );
}
