/** For a view that is covered or not yet there: a screen reader passes over it. */
export const outOfReach = (isOutOfReach: boolean): object => ({ 'aria-hidden': isOutOfReach });
