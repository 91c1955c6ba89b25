type Point = { x: number; y: number };

let last: Point | undefined;

/** Where in the window a finger came down last, if one did. */
export const lastTouch = () => last;
export const rememberTouch = (touch: Point) => void (last = touch);
