import { fireEvent, screen } from '@testing-library/react-native';
import { renderInComposer } from '../renderInComposer.testing';
import { PropSelectorChipRow } from './PropSelectorChipRow';

jest.mock('../tasks/rootPostModalSaga', () => ({ *rootPostModalSaga() {} }));

const place = { location_name: 'Etna', location_point: { latitude: 37.7, longitude: 15 } };
const wallSections = [
  { id: 1, title: 'Week 1' },
  { id: 2, title: '' },
];

it.each([
  ['a wall', { viz: 'grid' }, { color: 'orange', wall_section_id: 1 }, ['Yellow']],
  ['a dark wall', { viz: 'grid', color_scheme: 'dark' }, { color: 'orange' }, ['Orange']],
  ['a shelf', { viz: 'shelf' }, { wall_section_id: 1 }, ['Week 1', 'White']],
  ['a shelf', { viz: 'shelf' }, { wall_section_id: 2 }, ['', 'White']],
  ['a shelf', { viz: 'shelf' }, { wall_section_id: 3 }, ['Section', 'White']],
  ['a map', { viz: 'map' }, place, ['Etna', 'White']],
  ['a dark map', { viz: 'map', color_scheme: 'dark' }, {}, ['Location', 'Black']],
] as const)('on %s (%j), the post %j has the chips %j', (_, wall, post, titles) => {
  renderInComposer(<PropSelectorChipRow onPressItem={() => {}} />, post, { wall, wallSections });
  const chips = screen.getAllByRole('button');
  expect(chips.map(({ props }) => props.accessibilityLabel)).toEqual(titles);
});

it('reports which chip was pressed', () => {
  const onPressItem = jest.fn();
  renderInComposer(<PropSelectorChipRow onPressItem={onPressItem} />, place, {
    wall: { viz: 'map' },
  });
  fireEvent.press(screen.getByText('Etna'));
  fireEvent.press(screen.getByText('White'));
  expect(onPressItem.mock.calls).toEqual([['location'], ['postColor']]);
});
