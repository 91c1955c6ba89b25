import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';

type SectionContainerProps = {
  title: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export const SectionContainer = ({ title, style, children }: SectionContainerProps) => (
  <View className="mt-5" style={style}>
    <AppText
      variant="body-sm"
      accessibilityRole="header"
      className={[secondaryTextClass, 'ms-9 mb-2']}
    >
      {title}
    </AppText>
    <View className={[settingsCardClass, 'mx-4 px-1']}>{children}</View>
  </View>
);

export const settingsCardClass = 'rounded-2xl overflow-hidden bg-light-ui-100 dark:bg-dark-ui-100';
