import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryText } from '@/ui/text/secondaryText';

type SectionContainerProps = {
  title: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** One section of the settings: its title above a card with its rows. */
export const SectionContainer = ({ title, style, children }: SectionContainerProps) => (
  <View className="mt-5" style={style}>
    <AppText variant="body-sm" accessibilityRole="header" className={[secondaryText, 'ms-9 mb-2']}>
      {title}
    </AppText>
    <View className={[settingsCard, 'mx-4 px-1']}>{children}</View>
  </View>
);

/** The ground on which settings stand. */
export const settingsCard = 'rounded-2xl overflow-hidden bg-light-ui-100 dark:bg-dark-ui-100';
