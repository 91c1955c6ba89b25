import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { pagesOf, type useDashboardWalls } from '@/api/boards/useDashboardWalls';
import type { DashboardWall } from '@/records/DashboardWall';
import { SectionPadding } from '@/ui/legacy/copyPanelForm';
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

/** The person's boards, to choose one of them. More come as somebody scrolls. */
export function CorkelList({ list, onChoose, ...props }: CorkelListProps) {
  const pages = pagesOf(list);
  const { isMoreMissing, onEndReached, onScroll } = usePaging(pages);

  return (
    <FlashList
      {...props}
      data={list.walls}
      keyExtractor={({ id }) => `${id}`}
      renderItem={({ item }) => <CorkelCell data={item} callback={onChoose} />}
      ListFooterComponent={
        isMoreMissing ? <LoadFailure onTryAgain={pages.fetchMore} /> : <SectionPadding />
      }
      onEndReached={onEndReached}
      onScroll={onScroll}
    />
  );
}
