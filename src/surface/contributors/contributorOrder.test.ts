import { sortContributors } from './contributorOrder';

it('sorts contributors by name, with the builder first', () => {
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

  expect(sortContributors(people, 4).map(({ id }) => id)).toEqual([4, 3, 1, 2]);
});
