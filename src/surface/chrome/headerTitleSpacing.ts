import type { ViewStyle } from 'react-native';

type TitleLayout = {
  /** A tablet on its side, where the header never collapses. */
  isWide: boolean;
  isCollapsed: boolean;
  isMobile: boolean;
  hasIcon: boolean;
  hasDescription: boolean;
  titleLines: number;
  windowWidth: number;
};

/** Opened, the title stands below the back button and reaches back to its edge. */
export function headerTitleSpacing(layout: TitleLayout): ViewStyle {
  const { isWide, isCollapsed, isMobile, hasIcon, hasDescription, titleLines } = layout;
  if (isWide) {
    return {
      marginStart: hasIcon ? -26 : 22,
      paddingTop: hasDescription ? 48 : 50,
      paddingBottom: hasDescription ? 12 : titleLines > 1 ? 16 : 24,
    };
  }
  if (isCollapsed) return { maxWidth: layout.windowWidth - 100 };
  if (isMobile) {
    return {
      marginStart: hasIcon ? -26 : -30,
      paddingTop: !hasIcon ? 48 : hasDescription ? 36 : 44,
      paddingBottom: hasDescription ? 12 : 16,
      maxWidth: layout.windowWidth - (hasIcon ? 48 : 44),
    };
  }
  return {
    marginStart: hasIcon ? -26 : -10,
    paddingTop: hasDescription ? 48 : 58,
    paddingBottom: hasDescription ? 12 : 22,
    maxWidth: layout.windowWidth - (hasIcon ? 48 : 64),
  };
}
