export const useWheelDown = (pull: () => void): object => ({
  onWheel: ({ deltaY }: WheelEvent) => {
    if (deltaY > 0) pull();
  },
});
