import path from 'node:path';
import type { ExpoConfig } from 'expo/config';

type FontOptions = {
  fonts?: string[];
  android?: { fonts?: (string | { fontFamily: string })[] };
};

/**
 * Returns the font families that the native build contains. A font that is listed only as a file has the name of the
 * file.
 */
export function embeddedFonts({ plugins = [] }: ExpoConfig): string[] {
  const [, options = {}] = plugins.find(([name]) => name === 'expo-font') ?? [];
  const { fonts = [], android } = options as FontOptions;
  return [...fonts, ...(android?.fonts ?? [])].map((font) =>
    typeof font === 'string' ? path.parse(font).name : font.fontFamily,
  );
}
