import { useSurfaceContext } from '../state/SurfaceContext';

/** Whether the posts of the open board could stand in sections. */
export function useWallLayoutSupportsSections(): boolean {
  const { wall, constants } = useSurfaceContext().state;
  if (!wall?.viz) return false;
  return wall.viz === 'shelf' || (constants?.sectionableLayouts ?? []).includes(wall.viz);
}
