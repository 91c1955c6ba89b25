export const supportedLocales: Record<string, { name: string }> = { en: { name: 'English' } };
export const getDeviceLocale = (): string => 'en';
