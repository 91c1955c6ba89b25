import { useSurfaceContext } from '../state/SurfaceContext';

/** Whether each post of the open board stands in a section. */
export function useIsGroupedBySections(): boolean {
  const { wall } = useSurfaceContext().state;
  return wall?.wish_arrangement?.group_by === 'section' || wall?.viz === 'shelf';
}
