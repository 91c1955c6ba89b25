/*
 * Tests which size limit applies to a file, by offering one of exactly that size and one that is a
 * byte larger. Each row holds the user's limit, the reply for the board and the expected limit,
 * with the plain numbers in megabytes.
 */
import { renderHookForUser } from '@/api/renderHookForUser.testing';
import { aUser, aWall } from '@/records/records.testing';
import type { SharedItem } from './sharedItems';
import { useCheckQuota } from './useCheckQuota';

const megabyte = 1024 * 1024;
const file = (size: number): SharedItem => ({ type: 'upload', uri: 'film', name: 'film', size });

const board = (upload_limit: unknown) => ({ ...aWall(), upload_limit });

it.each<[string, number, unknown, number]>([
  ['the user’s limit if it is larger', 100, board(25 * megabyte), 100],
  ['the board’s limit if it is larger', 25, board(50.5 * megabyte), 50.5],
  ['the user’s limit if the board has none', 30, board(null), 30],
  ['the user’s limit if they cannot open the board', 30, { private: true }, 30],
  ['the user’s limit if the board fails to load', 30, undefined, 30],
])('limits the size of a file to %s', async (_, userMegabytes, reply, megabytes) => {
  // The advertised value is below every expected limit, so the test fails if the hook reads that
  // field instead.
  const quota = {
    advertized_max_upload_megabytes: 1,
    max_upload_megabytes: userMegabytes,
  };
  const responses = { 'GET /walls/address:ms_maple/field-trip': reply };
  const { result } = renderHookForUser(() => useCheckQuota(), responses, aUser({ quota }));
  const check = (size: number) => result.current({ address: 'ms_maple/field-trip' }, [file(size)]);

  // For 50.5 MB, a file of 52,953,088 bytes passes and one of 52,953,089 is refused. The message
  // then says 51 MB, because it rounds. The refused file is the only item, so the hook throws
  // without asking the user.
  expect(await check(megabytes * megabyte)).toHaveLength(1);
  await expect(check(megabytes * megabyte + 1)).rejects.toThrow(
    `over the quota limit of ${Math.round(megabytes)} MB`,
  );
});
