import type { ComponentProps } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { View } from './primitives';

type IndicatorWrapperProps = ComponentProps<typeof View> & {
  indicatorVisible?: boolean;
  indicatorStyle?: StyleProp<ViewStyle>;
};

/** Shows a dot in the top corner of its children to mark new content. */
export const IndicatorWrapper = ({
  children,
  indicatorVisible,
  indicatorStyle,
  ...props
}: IndicatorWrapperProps) => (
  <View {...props}>
    {children}
    {indicatorVisible && (
      <View
        className="absolute top-0 end-0 w-2 square rounded-full bg-selection-light dark:bg-selection-dark"
        style={indicatorStyle}
      />
    )}
  </View>
);
