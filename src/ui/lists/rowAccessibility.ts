import { isAndroid } from '@/platform/device';

/** On iOS and Android, rows have no label, because a screen reader would read it instead of the row's content. */
export const getRowLabel = (_title?: string): string | undefined => undefined;

/**
 * Whether a row that contains buttons can be a button itself. On Android, it has to be, because keyboards and switch
 * devices couldn't press it otherwise. On iOS, screen readers couldn't reach the buttons inside it.
 */
export const canNestButtons = isAndroid;
