import type { Permission } from 'react-native';

export type { Permission };

export const androidLevel = 35;

/** A browser saves files without any permission. */
export const requestPermissions = async (_names: Permission[]): Promise<boolean> => true;
