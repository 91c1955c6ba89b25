import { setLastTouch } from './lastTouch';

/** In browsers, no props are needed: the window receives every touch, except those in iframes. */
export const touchTrackingProps = {};

window.addEventListener('pointerdown', ({ x, y }) => setLastTouch({ x, y }), { capture: true });
