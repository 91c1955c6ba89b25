import path from 'node:path';
import type { ExpoConfig } from 'expo/config';

type FontOptions = {
  fonts?: string[];
  android?: { fonts?: (string | { fontFamily: string })[] };
};

/** Returns the font families in the native project. A font that is listed only as a file is named after the file. */
export function embeddedFonts({ plugins = [] }: ExpoConfig): string[] {
  const [, options = {}] = plugins.find(([name]) => name === 'expo-font') ?? [];
  const { fonts = [], android } = options as FontOptions;
  return [...fonts, ...(android?.fonts ?? [])].map((font) =>
    typeof font === 'string' ? path.parse(font).name : font.fontFamily,
  );
}
