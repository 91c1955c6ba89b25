import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderBesidePost } from '../renderBesidePost';
import type { NewSectionResult } from './NewSectionDialog';
import { SectionPropSelector } from './SectionPropSelector';

jest.mock('../tasks/rootPostModalSaga', () => ({ *rootPostModalSaga() {} }));

const wallSections = [
  { id: 1, title: 'Week 1' },
  { id: 2, title: 'Week 2' },
];

it('moves the post to the section that is pressed, or made', async () => {
  let finish = (_result: NewSectionResult) => {};
  const created = () => new Promise<NewSectionResult>((resolve) => (finish = resolve));
  const onSelectSection = jest.fn();
  const { seenPost } = renderBesidePost(
    <SectionPropSelector createNewSection={created} onSelectSection={onSelectSection} />,
    { wall_section_id: 2 },
    { wallSections },
  );
  const marked = () => screen.queryAllByRole('button', { selected: true });
  expect(marked()).toEqual([screen.getByRole('button', { name: 'Week 2' })]);

  fireEvent.press(screen.getByText('Week 1'));
  expect(seenPost().wall_section_id).toBe(1);
  expect(onSelectSection).toHaveBeenCalledTimes(1);

  fireEvent.press(screen.getByText('New'));
  await act(async () => finish({ type: 'cancel' }));
  expect(seenPost().wall_section_id).toBe(1);

  fireEvent.press(screen.getByText('New'));
  const section = { id: 9, title: 'Week 3' } as never;
  // Whoever closes the selector now may have opened another one when the answer comes.
  act(() => screen.unmount());
  await act(async () => finish({ type: 'success', section }));
  expect(seenPost().wall_section_id).toBe(9);
  expect(onSelectSection).toHaveBeenCalledTimes(1);
});
