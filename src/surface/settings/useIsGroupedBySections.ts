import { useSurfaceContext } from '../state/SurfaceContext';

export function useIsGroupedBySections(): boolean {
  const { wall } = useSurfaceContext().state;
  return wall?.wish_arrangement?.group_by === 'section' || wall?.viz === 'shelf';
}
