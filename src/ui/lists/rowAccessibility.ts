import { isAndroid } from '@/platform/device';

/** On iOS and Android, rows have no label, because a screen reader would read it instead of the row's content. */
export const getRowLabel = (_title?: string): string | undefined => undefined;

/**
 * Whether a row that contains buttons can be a button itself. On Android, it must be one, because presses on a keyboard
 * or switch device reach only the focused view.
 */
export const canNestButtons = isAndroid;
