import { FlashList, type FlashListProps } from '@shopify/flash-list';
import type { useDashboardWalls } from '@/api/boards/useDashboardWalls';
import type { DashboardWall } from '@/records/DashboardWall';
import { SectionPadding } from '@/ui/legacy/copyPanelForm';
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
  // At its end the list asks once. After a failure it is the person who asks again.
  const isMoreMissing = list.isWallsError && list.hasNextWallsPage;
  const loadMore = () => void (list.hasNextWallsPage && list.fetchNextWallsPage());

  return (
    <FlashList
      {...props}
      data={list.walls}
      keyExtractor={({ id }) => `${id}`}
      renderItem={({ item }) => <CorkelCell data={item} callback={onChoose} />}
      ListFooterComponent={
        isMoreMissing ? <LoadFailure onTryAgain={loadMore} /> : <SectionPadding />
      }
      onEndReached={isMoreMissing ? undefined : loadMore}
    />
  );
}
