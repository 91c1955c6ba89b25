import { toCamelCaseKeys, toSnakeCaseKeys } from './keyCase';

it('converts the keys at every depth and leaves the values unchanged', () => {
  const createdAt = new Date(0);
  const camel = { wallId: 1, wishContent: [{ sortBy: 'post_subject_asc', createdAt }], rank: null };
  const snake = {
    wall_id: 1,
    wish_content: [{ sort_by: 'post_subject_asc', created_at: createdAt }],
    rank: null,
  };

  expect(toCamelCaseKeys(snake)).toEqual(camel);
  expect(toSnakeCaseKeys(camel)).toEqual(snake);
});

it('accepts any JSON value', () => {
  expect([null, 'a_b', 3, [['a_b']]].map(toCamelCaseKeys)).toEqual([null, 'a_b', 3, [['a_b']]]);
});
