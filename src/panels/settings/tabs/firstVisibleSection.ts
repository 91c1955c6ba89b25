type Place = { y: number; height: number };

/** The topmost section of which at least a tenth can be seen. */
export function firstVisibleSection(sections: Place[], shown: { top: number; height: number }) {
  const index = sections.findIndex(({ y, height }) => {
    const seen = Math.min(y + height, shown.top + shown.height) - Math.max(y, shown.top);
    return seen >= height / 10;
  });
  return Math.max(0, index);
}
