/** None: a label would be heard in the place of all that a row says. */
export const rowLabel = (_title?: string): string | undefined => undefined;
