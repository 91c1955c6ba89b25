export const useWheelDown = (onScrollDown: () => void): object => ({
  onWheel: ({ deltaY }: WheelEvent) => {
    if (deltaY > 0) onScrollDown();
  },
});
