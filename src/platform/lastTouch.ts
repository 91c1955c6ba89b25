type Point = { x: number; y: number };

let last: Point | undefined;

export const lastTouch = () => last;
export const setLastTouch = (touch: Point) => void (last = touch);
