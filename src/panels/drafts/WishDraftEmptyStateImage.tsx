import Svg, { G, Path } from 'react-native-svg';
import { getColor } from '@/ui/theme/palette';
import { useThemeMatcher } from '@/ui/theme/useTheme';

const aspectRatio = 346 / 190;

/** A drawing of a notepad, a pencil and empty sheets. */
export function WishDraftEmptyStateImage({ width }: { width: number }) {
  const { matchTheme } = useThemeMatcher();
  const line = matchTheme(getColor('gray-300'), '#9EA0A4');
  const accent = matchTheme(getColor('gray-100'), '#303134');

  return (
    <Svg width={width} height={width / aspectRatio} viewBox="0 0 346 190">
      <G fill={accent}>
        <Path d="M58 62 L120 46 L146 146 L84 162 Z" />
        <Path d="M226 46 L288 62 L262 162 L200 146 Z" />
        <Path d="M122 24 H224 V172 H122 Z" />
      </G>
      <G fill="none" stroke={line} strokeWidth={2.5} strokeLinecap="round" strokeLinejoin="round">
        <Path d="M116 47 L58 62 L84 162 L116 154" />
        <Path d="M230 47 L288 62 L262 162 L230 154" />
        <Path d="M126 24 H220 A4 4 0 0 1 224 28 V168 A4 4 0 0 1 220 172 H126 A4 4 0 0 1 122 168 V28 A4 4 0 0 1 126 24 Z" />
        <Path d="M138 16 V32 M152 16 V32 M166 16 V32 M180 16 V32 M194 16 V32 M208 16 V32" />
        <Path d="M138 56 H190 M138 74 H208 M138 90 H208 M138 106 H176" />
        <Path d="M186 134 L246 74 L258 86 L198 146 L182 150 Z M186 134 L198 146 M237 83 L249 95" />
        <Path d="M24 174 H322 M40 184 H92 M238 184 H300" />
        <Path d="M36 96 V108 M30 102 H42 M308 30 V42 M302 36 H314 M292 116 V124 M288 120 H296" />
      </G>
    </Svg>
  );
}
