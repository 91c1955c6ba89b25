import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import { useLayout } from '@/core/layout/useLayout';
import { useHardwareBack } from '@/platform/useHardwareBack';
import { RaisedColorsProvider, TailwindContainer } from '@/ui/theme/TailwindContainer';
import { SurfaceSearchPostsModal } from './SurfaceSearchPostsModal';
import { SurfaceTabletSearchPostsModal } from './SurfaceTabletSearchPostsModal';
import { useComparePostFilterState } from './useComparePostFilterState';
import type { PostSearchPresenter } from './useSearchPostsModalPresenter';

type SurfaceSearchPostsContainerProps = PostSearchPresenter & {
  /** Whether the board's background is light or dark. */
  luminanceName: 'light' | 'dark';
};

/** Shows the search in a popover on tablets in landscape, and in a sheet otherwise. */
export function SurfaceSearchPostsContainer({
  luminanceName,
  ...search
}: SurfaceSearchPostsContainerProps) {
  const { visible, onCommitQuery, postFilterState } = search;
  const { isTablet, isLandscape } = useLayout();
  const isBoardInFront = useIsScreenFocused();
  useComparePostFilterState(postFilterState);
  useHardwareBack(() => {
    if (!visible || !isBoardInFront) return false;
    onCommitQuery();
    return true;
  });

  if (!isTablet || !isLandscape) {
    return (
      <RaisedColorsProvider>
        <SurfaceSearchPostsModal {...search} />
      </RaisedColorsProvider>
    );
  }
  return (
    <TailwindContainer colorScheme={luminanceName}>
      <RaisedColorsProvider>
        <SurfaceTabletSearchPostsModal {...search} />
      </RaisedColorsProvider>
    </TailwindContainer>
  );
}
