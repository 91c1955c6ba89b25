import { inOrder } from './contributorOrder';

it('puts the builder first and all others in the order of their names', () => {
  const person = (id: number, name?: string, username: string | null = null) => ({
    id,
    name,
    username,
    avatar: '',
  });
  const people = [
    person(1, 'adam'),
    person(2, undefined, 'lee'),
    person(3, 'Zoe'),
    person(4, 'Yu'),
  ];

  expect(inOrder(people, 4).map(({ id }) => id)).toEqual([4, 3, 1, 2]);
});
