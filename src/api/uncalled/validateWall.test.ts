import { aWall } from '@/records/records.testing';
import { validateWall } from './validateWall';
import { checkWallAddressValid } from '../boards/addressChecks';

jest.mock('../boards/addressChecks', () => ({ checkWallAddressValid: jest.fn() }));

beforeEach(() => jest.mocked(checkWallAddressValid).mockResolvedValue(true));

const reasonsOf = (fields: object) =>
  validateWall({ ...aWall(), ...fields }).then(
    () => [],
    ({ message, reasons }) => {
      expect(message).toBe('Invalid wall');
      return reasons.map((reason: { title: string }) => reason.title);
    },
  );

it('reports all invalid fields together, and an invalid address last', async () => {
  expect(await reasonsOf({ viz: 'heap', name: '', background: null })).toEqual([
    'Invalid viz',
    'Invalid name',
    'Invalid background',
  ]);
  jest.mocked(checkWallAddressValid).mockResolvedValue(false);
  expect(await reasonsOf({ name: 'a b', new_wish_loc: 'left', background: {} })).toEqual([
    'Invalid new_wish_loc',
    'Invalid background URL',
    'Invalid name',
  ]);
});

it('rejects a board whose address could not be checked', async () => {
  jest.mocked(checkWallAddressValid).mockRejectedValue(new TypeError('Network request failed'));
  await expect(validateWall(aWall())).rejects.toThrow('Invalid wall');
});

it.each([
  ['boards.corkel.test', ['Invalid domain_name']],
  ['boards.corkel-dev.test', ['Invalid domain_name']],
  ['corkel.test', []],
  ['notcorkel.test', []],
  [null, []],
])('for the domain %s, reports %j', async (domain, titles) => {
  expect(await reasonsOf({ domain_name: domain })).toEqual(titles);
});

it.each([
  [undefined, ['Missing reaction_data']],
  [{}, ['Missing reaction_data type']],
  [{ type: 'none' }, ['Invalid reaction_data type']],
  [{ type: 'grade', max_value: 0 }, ['Missing max_value']],
  [{ type: 'grade', max_value: '5' }, ['max_value type is invalid']],
  [{ type: 'grade', max_value: 101 }, ['Invalid max_value']],
  [{ type: 'grade', max_value: 100 }, []],
  [{ type: 'like', max_value: 5 }, ['Unwanted max_value']],
  [{ type: 'like', max_value: 0 }, []],
])('for the reactions %j, reports %j', async (data, titles) => {
  expect(await reasonsOf({ is_reactable: true, reaction_data: data })).toEqual(titles);
  expect(await reasonsOf({ is_reactable: false, reaction_data: data })).toEqual([]);
});
