import { Fragment, type ReactElement } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { TextButton } from '@/ui/buttons/TextButton';
import { View } from '@/ui/primitives';
import type { TextVariant } from '@/ui/text/textStyles';
import { StaticMenuItem } from './BaseMenuItem';
import { useSegmentStyle } from './useSegmentStyle';

type SegmentItem<Id> = {
  id: Id;
  title: string;
  titleVariant?: TextVariant;
  titleStyle?: StyleProp<TextStyle>;
  /** Rendered instead of a button with the title. */
  Component?: ReactElement;
};

type SegmentedControlProps<Id> = {
  title: string;
  data: SegmentItem<Id>[];
  selected: Id | null | undefined;
  onSelectItem: (item: SegmentItem<Id>) => void;
  style?: StyleProp<ViewStyle>;
};

/** A settings row with one button for each value. The buttons wrap if there is too little room. */
export const SegmentedControl = <Id extends string | number>({
  title,
  data,
  selected,
  onSelectItem,
  style,
}: SegmentedControlProps<Id>) => (
  <StaticMenuItem
    style={style}
    listItemProps={{
      title,
      // Don't let the title shrink if there is too little room, because a long word in it might break. The buttons wrap
      // instead.
      contentContainerStyle: { flexGrow: 0, flexShrink: 0, maxWidth: '55%' },
      trailingContentClassName: 'ps-3 flex-1 items-end',
      TrailingContent: (
        <View
          role="group"
          accessibilityLabel={title}
          accessibilityValue={{ text: data.find(({ id }) => id === selected)?.title ?? '' }}
          className="flex-row-natural flex-wrap justify-end gap-1"
        >
          {data.map((item) =>
            item.Component ? (
              <Fragment key={item.id}>{item.Component}</Fragment>
            ) : (
              <Segment
                key={item.id}
                item={item}
                isSelected={item.id === selected}
                onPress={() => onSelectItem(item)}
              />
            ),
          )}
        </View>
      ),
    }}
  />
);

type SegmentProps = {
  item: SegmentItem<string | number>;
  isSelected: boolean;
  onPress: () => void;
};

function Segment({ item, isSelected, onPress }: SegmentProps) {
  const { title, titleVariant = 'body-sm-bold', titleStyle } = item;
  const { buttonStyle, color } = useSegmentStyle(isSelected);
  return (
    <TextButton
      title={title}
      scale="sm"
      titleVariant={titleVariant}
      titleStyle={[{ color }, titleStyle]}
      accessibilityState={{ selected: isSelected }}
      style={buttonStyle}
      onPress={onPress}
    />
  );
}
