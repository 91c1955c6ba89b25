/** The gesture that holds something keeps the finger to itself here. */
export const keepTouch = (_isHeld: boolean) => {};
