type WindowSize = { width: number; height: number };

export type FormFactor = 'mobile' | 'tablet';
export type Orientation = 'portrait' | 'landscape';
export type ScreenSize = 'sm' | 'md' | 'lg' | 'xl';

/** The window widths at which layouts change. The class variants "sm:" and "lg:" use the same widths. */
export const breakpoints = { sm: 600, lg: 1024, xl: 1280 };

/** Uses the window's shorter side so that a tablet counts as a tablet in both orientations. */
export const formFactorOf = ({ width, height }: WindowSize): FormFactor =>
  Math.min(width, height) >= breakpoints.sm ? 'tablet' : 'mobile';

export const orientationOf = ({ width, height }: WindowSize): Orientation =>
  width > height ? 'landscape' : 'portrait';

export function screenSizeOf({ width }: WindowSize): ScreenSize {
  if (width >= breakpoints.xl) return 'xl';
  if (width >= breakpoints.lg) return 'lg';
  if (width >= breakpoints.sm) return 'md';
  return 'sm';
}
