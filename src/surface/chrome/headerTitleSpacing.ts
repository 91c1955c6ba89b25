import type { ViewStyle } from 'react-native';

type TitleLayout = {
  /** A tablet on its side, where the header never collapses. */
  isWide: boolean;
  isCollapsed: boolean;
  isLandscape: boolean;
  isMobile: boolean;
  hasIcon: boolean;
  hasDescription: boolean;
  titleLines: number;
  windowWidth: number;
  /** A board's web page lies further down than what the app draws of a board itself. */
  isAboveWebPage: boolean;
};

type TitleSpacing = Pick<ViewStyle, 'paddingTop' | 'paddingBottom' | 'maxWidth'> & {
  /** From the side where the back button is. */
  indent: number;
};

/** Opened, the title stands below the back button and reaches back to its edge. */
export function headerTitleSpacing(layout: TitleLayout): TitleSpacing {
  const { isWide, isCollapsed, isMobile, hasIcon, hasDescription, titleLines } = layout;
  if (isWide) {
    return {
      indent: hasIcon ? -26 : 22,
      paddingTop: hasDescription ? 48 : layout.isAboveWebPage ? 58 : 50,
      paddingBottom: hasDescription ? 12 : titleLines > 1 ? 16 : 24,
    };
  }
  if (isCollapsed) {
    // A phone on its side has the search in the same line.
    return { indent: 0, maxWidth: layout.windowWidth - (layout.isLandscape ? 260 : 100) };
  }
  if (isMobile) {
    return {
      indent: hasIcon ? -26 : -30,
      paddingTop: !hasIcon ? 48 : hasDescription ? 36 : 44,
      paddingBottom: hasDescription ? 12 : 16,
      maxWidth: layout.windowWidth - (hasIcon ? 48 : 44),
    };
  }
  return {
    indent: hasIcon ? -26 : -10,
    paddingTop: hasDescription ? 48 : 58,
    paddingBottom: hasDescription ? 12 : 22,
    maxWidth: layout.windowWidth - (hasIcon ? 48 : 64),
  };
}
