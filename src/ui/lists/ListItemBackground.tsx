import type { ReactNode } from 'react';
import { View } from '../primitives';

/** The rounded square behind a row's icon. */
export const ListItemBackground = ({ children }: { children?: ReactNode }) => (
  <View className="w-8 square rounded-xl bg-gray-100 dark:bg-gray-700 items-center justify-center">
    {children}
  </View>
);
