/*
 * Draws a digit pad with a delete key and reports each press to its parent. It doesn't know the
 * grade being typed: the parent decides which digits are disabled and what a press does to the
 * value.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import { colorPair } from '@/ui/buttons/buttonColors';
import { QuarnelButton } from '@/ui/buttons/QuarnelButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Icon } from '@/ui/icons/Icon';
import { View } from '@/ui/primitives';

type GradeKeypadViewProps = {
  /**
   * Holds the digits themselves, not their positions. It has no effect on the delete key.
   */
  disabledKeys: readonly number[];
  onPressKeypadNumber: (digit: number) => void;
  onPressDelete: () => void;
  style?: StyleProp<ViewStyle>;
};

/**
 * The first digit of a row is also its React key. Zero is missing because it shares the last row
 * with the delete key.
 */
const rows = [
  [1, 2, 3],
  [4, 5, 6],
  [7, 8, 9],
];

const deleteKeyStyle = {
  backgroundColor: 'transparent',
  color: {
    normal: colorPair('dark-text-200', 'light-text-200'),
    pressed: colorPair('dark-text', 'light-text'),
  },
};

/** The keys for typing a grade. They have the same order in all languages, even in right-to-left ones. */
export function GradeKeypadView({
  disabledKeys,
  onPressKeypadNumber,
  onPressDelete,
  style,
}: GradeKeypadViewProps) {
  const { __ } = useTranslation();
  // Passed directly to `map`, which also supplies an index and the array, so a second parameter
  // added here would receive the index.
  const renderKey = (digit: number) => (
    <TextButton
      key={digit}
      title={`${digit}`}
      titleVariant="heading-2"
      disabled={disabledKeys.includes(digit)}
      // Remove the padding so that all keys of a row have the same width.
      style={{ flex: 1, minHeight: 48, paddingHorizontal: 0 }}
      onPress={() => onPressKeypadNumber(digit)}
    />
  );

  // The empty view in the last row fills the first of three equal columns, which puts 0 under 8
  // and the delete key under 9.
  return (
    <View className="gap-2" style={style}>
      {rows.map((row) => (
        <View key={row[0]} className="flex-row gap-2">
          {row.map(renderKey)}
        </View>
      ))}
      <View className="flex-row gap-2">
        <View className="flex-1" />
        {renderKey(0)}
        <QuarnelButton
          accessibilityLabel={__('Delete')}
          buttonStyle={deleteKeyStyle}
          className="flex-1 items-center justify-center rounded-2xl"
          onPress={onPressDelete}
        >
          {({ color }) => <Icon name="backspace" color={color} />}
        </QuarnelButton>
      </View>
    </View>
  );
}
