import { View, type ViewProps } from 'react-native';

type SpacerProps = ViewProps & {
  /** In points. */
  length?: number;
  /** In units of 4 points. */
  multiplier?: number;
};

/** Space between the children of a row or column. Without a length, it fills the remaining space. */
export function Spacer({ multiplier, length, ...props }: SpacerProps) {
  const flexBasis = length ?? (multiplier && 4 * multiplier);
  const flexStyle =
    flexBasis === undefined
      ? { flexGrow: 1, flexShrink: 1, flexBasis: '0%' as const }
      : { flexGrow: 0, flexShrink: 0, flexBasis };
  return <View {...props} style={[flexStyle, props.style]} />;
}
