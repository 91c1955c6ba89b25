import type { ScreenSize } from '@/core/layout/layout';

/** Of the panels that slide over the end of a tablet's dashboard. */
export const sidePanelWidth = (screenSize: ScreenSize) => (screenSize === 'xl' ? 480 : 440);
