/*
 * Gives each group of examples a heading and a row that wraps when its children don't fit in the
 * width.
 */
import type { ReactNode } from 'react';
import { View } from '../primitives';
import { AppText } from '../text/AppText';

export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View className="mb-8 gap-3">
    <AppText variant="heading-4" accessibilityRole="header">
      {title}
    </AppText>
    <View className="flex-row-natural flex-wrap items-center gap-3">{children}</View>
  </View>
);
