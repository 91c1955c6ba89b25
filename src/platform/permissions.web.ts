import type { Permission } from 'react-native';

export type { Permission };

export const androidApiLevel = 35;

/** Browsers save files without any permission. */
export const requestPermissions = async (_names: Permission[]): Promise<boolean> => true;
