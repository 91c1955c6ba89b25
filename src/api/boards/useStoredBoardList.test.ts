import { waitFor } from '@testing-library/react-native';
import { useStore } from 'react-redux';
import { addFolders } from '@/core/store/appActions';
import { aDashboardWall } from '@/records/fixtures';
import { renderForUser } from '../renderForUser';
import { useStoredBoardList } from './useStoredBoardList';

it('puts the boards of a list into the store as the service writes them', async () => {
  const { id: _, ...attributes } = aDashboardWall({ updatedAt: '2026-05-04T08:00:00Z' });
  const { result } = renderForUser(
    () => {
      useStoredBoardList('made');
      return useStore();
    },
    {
      'GET /api/7/walls?filter=made&page[size]=50&page[number]=0': {
        data: [{ id: '7', attributes }],
        meta: { page: { nextPage: null, hasNextPage: false } },
      },
    },
  );
  const dispatch = jest.spyOn(result.current, 'dispatch');
  await waitFor(() => expect(dispatch).toHaveBeenCalled());
  const [{ type, payload }] = dispatch.mock.lastCall as unknown as [ReturnType<typeof addFolders>];
  expect(type).toBe(addFolders({ folders: {} }).type);
  expect(payload.folders.made).toEqual([
    expect.objectContaining({ id: 7, updated_at: '2026-05-04T08:00:00Z' }),
  ]);
});
