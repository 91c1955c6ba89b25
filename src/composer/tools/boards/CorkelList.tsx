import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { getPagingProps, type useDashboardWalls } from '@/api/boards/useDashboardWalls';
import type { DashboardWall } from '@/records/DashboardWall';
import { SectionPadding } from '@/ui/legacy/copyPanelControls';
import { usePaging } from '@/ui/lists/usePaging';
import { LoadFailure } from '@/ui/status/LoadFailure';
import { CorkelCell } from './CorkelCell';

type CorkelListProps = Pick<
  FlashListProps<DashboardWall>,
  'ListHeaderComponent' | 'ListEmptyComponent' | 'contentContainerStyle'
> & {
  list: ReturnType<typeof useDashboardWalls>;
  onChoose: (board: DashboardWall) => void;
};

export function CorkelList({ list, onChoose, ...props }: CorkelListProps) {
  const pages = getPagingProps(list);
  const { canRetry, onEndReached, onScroll } = usePaging(pages);

  return (
    <FlashList
      {...props}
      data={list.walls}
      keyExtractor={({ id }) => `${id}`}
      renderItem={({ item }) => <CorkelCell data={item} callback={onChoose} />}
      ListFooterComponent={
        canRetry ? <LoadFailure onTryAgain={pages.fetchMore} /> : <SectionPadding />
      }
      onEndReached={onEndReached}
      onScroll={onScroll}
    />
  );
}
