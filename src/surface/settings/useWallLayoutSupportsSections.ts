import { useSurfaceContext } from '../state/SurfaceContext';

export function useWallLayoutSupportsSections(): boolean {
  const { wall, constants } = useSurfaceContext().state;
  if (!wall?.viz) return false;
  return wall.viz === 'shelf' || (constants?.sectionableLayouts ?? []).includes(wall.viz);
}
