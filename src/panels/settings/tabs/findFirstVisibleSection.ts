type SectionLayout = { y: number; height: number };

/** Returns the index of the first section that is at least 10% visible. */
export function findFirstVisibleSection(
  sections: SectionLayout[],
  viewport: { top: number; height: number },
) {
  const index = sections.findIndex(({ y, height }) => {
    const visibleHeight =
      Math.min(y + height, viewport.top + viewport.height) - Math.max(y, viewport.top);
    return visibleHeight >= height / 10;
  });
  return Math.max(0, index);
}
