import { rememberTouch } from './lastTouch';

/** No view is needed: the page hears of every touch, apart from those in a frame. */
export const touchWatch = {};

window.addEventListener('pointerdown', ({ x, y }) => rememberTouch({ x, y }), { capture: true });
