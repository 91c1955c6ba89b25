/** For a view that a finger drags up: in the browser a mouse wheel does the same. */
export const useWheelDown = (_pull: () => void): object => ({});
