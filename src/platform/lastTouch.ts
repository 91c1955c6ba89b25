type Point = { x: number; y: number };

let last: Point | undefined;

/** Returns the position of the last touch in the window, if there was one. */
export const lastTouch = () => last;
export const setLastTouch = (touch: Point) => void (last = touch);
