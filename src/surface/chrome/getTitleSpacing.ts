import type { ViewStyle } from 'react-native';

type TitleLayout = {
  /** Whether the device is a tablet in landscape, where the header never collapses. */
  isWide: boolean;
  isCollapsed: boolean;
  isLandscape: boolean;
  isMobile: boolean;
  hasIcon: boolean;
  hasDescription: boolean;
  titleLines: number;
  windowWidth: number;
  /** Whether the board below the header is a web page. */
  isAboveWebPage: boolean;
};

type TitleSpacing = Pick<ViewStyle, 'paddingTop' | 'paddingBottom' | 'maxWidth'> & {
  /** The horizontal gap after the back button. Negative if the title starts below the button. */
  indent: number;
};

/** Returns the title's spacing. An expanded title is below the back button, and a collapsed one beside it. */
export function getTitleSpacing(layout: TitleLayout): TitleSpacing {
  const { isWide, isCollapsed, isMobile, hasIcon, hasDescription, titleLines } = layout;
  if (isWide) {
    return {
      indent: hasIcon ? -26 : 22,
      paddingTop: hasDescription ? 48 : layout.isAboveWebPage ? 58 : 50,
      paddingBottom: hasDescription ? 12 : titleLines > 1 ? 16 : 24,
    };
  }
  if (isCollapsed) {
    // On a phone in landscape, leave space for the search field, which is in the same row.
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
