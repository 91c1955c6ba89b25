import { getColor, type PaletteColor } from '../theme/palette';
import { useTailwindEnvironment } from '../theme/TailwindContainer';

/**
 * One colour for both colour schemes, or one for each. `raised` replaces the dark colour in dialogs and sheets, because
 * their background is lighter than the screen's.
 */
export type AdaptiveColor = string | readonly [light: string, dark: string, raised?: string];

type ButtonState = 'normal' | 'pressed' | 'active' | 'disabled';
export type ButtonStateColors = { readonly [State in ButtonState]?: AdaptiveColor };

export type ButtonColors = AdaptiveColor | ButtonStateColors;

type CustomButtonStyle = {
  backgroundColor?: ButtonColors;
  color?: ButtonColors;
};

export const colorPair = (
  light: PaletteColor,
  dark: PaletteColor,
  raised = dark,
): AdaptiveColor => [getColor(light), getColor(dark), getColor(raised)];

const secondaryText = colorPair('dark-text-200', 'light-text-200');
const selection = colorPair('selection-light', 'selection-dark');
const textOnSelection = colorPair('light-text', 'dark-text');

function extendBaseStyle(backgroundColor: ButtonStateColors = {}, color: ButtonStateColors = {}) {
  return {
    backgroundColor: {
      normal: colorPair('light-button', 'dark-button', 'dark-button-raised'),
      pressed: selection,
      disabled: colorPair(
        'light-button-disabled',
        'dark-button-disabled',
        'dark-button-raised-disabled',
      ),
      ...backgroundColor,
    },
    color: {
      normal: secondaryText,
      pressed: textOnSelection,
      disabled: colorPair('dark-text-400', 'light-text-400'),
      ...color,
    },
  };
}

const dangerText = colorPair('danger-100', 'danger-100', 'scarlet-400');
const lightText = { normal: getColor('light-text') };

export const buttonStyles = {
  primary: extendBaseStyle({ normal: getColor('corkel-pink') }, lightText),
  secondary: extendBaseStyle(),
  destructive: extendBaseStyle({ normal: colorPair('danger-100', 'danger-50') }, lightText),
  'destructive-secondary': extendBaseStyle({}, { normal: dangerText }),
  orange: extendBaseStyle({ normal: getColor('tangerine') }, lightText),
  green: extendBaseStyle({ normal: getColor('park') }, lightText),
  alternative: extendBaseStyle(
    { normal: colorPair('gray-900', 'gray-0') },
    { normal: textOnSelection },
  ),
  'highlight-with-bg': extendBaseStyle({ normal: 'transparent', disabled: 'transparent' }),
  highlight: extendBaseStyle(
    { normal: 'transparent', pressed: 'transparent', disabled: 'transparent' },
    { pressed: selection },
  ),
};

export type NamedButtonStyle = keyof typeof buttonStyles;
export type ButtonStyle = NamedButtonStyle | CustomButtonStyle;

type ResolvedColors = { readonly [State in ButtonState]?: string };

const isStateColors = (colors: ButtonColors): colors is ButtonStateColors =>
  typeof colors === 'object' && !Array.isArray(colors);

const noColors = {};

export function useButtonColors(colors: ButtonColors = noColors): ResolvedColors {
  const { colorScheme, isRaised } = useTailwindEnvironment();
  const states = isStateColors(colors) ? colors : { normal: colors };
  const resolveColor = (color: AdaptiveColor) => {
    if (typeof color === 'string') return color;
    const [light, dark, raised = dark] = color;
    if (colorScheme === 'light') return light;
    return isRaised ? raised : dark;
  };
  return Object.fromEntries(
    Object.entries<AdaptiveColor>(states).map(([state, color]) => [state, resolveColor(color)]),
  );
}

type ButtonFlags = { disabled?: boolean | null; active?: boolean; pressed?: boolean };

export function getButtonColor(colors: ResolvedColors, { disabled, active, pressed }: ButtonFlags) {
  if (disabled) return colors.disabled ?? colors.normal;
  if (active) return colors.active ?? colors.pressed ?? colors.normal;
  if (pressed) return colors.pressed ?? colors.active ?? colors.normal;
  return colors.normal;
}

export function useResolvedButtonStyle(buttonStyle: ButtonStyle) {
  const { backgroundColor, color }: CustomButtonStyle =
    typeof buttonStyle === 'string'
      ? (buttonStyles[buttonStyle] ?? buttonStyles.secondary)
      : buttonStyle;
  return { backgroundColor: useButtonColors(backgroundColor), color: useButtonColors(color) };
}
