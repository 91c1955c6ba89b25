import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderInComposer } from '../renderInComposer.testing';
import type { NewSectionResult } from './NewSectionDialog';
import { SectionPropSelector } from './SectionPropSelector';

jest.mock('../tasks/rootPostModalSaga', () => ({ *rootPostModalSaga() {} }));

const wallSections = [
  { id: 1, title: 'Week 1' },
  { id: 2, title: 'Week 2' },
];

it('moves the post to the section that the user picks or creates', async () => {
  let finish = (_result: NewSectionResult) => {};
  const createNewSection = () => new Promise<NewSectionResult>((resolve) => (finish = resolve));
  const onSelectSection = jest.fn();
  const { displayedPost } = renderInComposer(
    <SectionPropSelector createNewSection={createNewSection} onSelectSection={onSelectSection} />,
    { wall_section_id: 2 },
    { wallSections },
  );
  const selected = () => screen.queryAllByRole('button', { selected: true });
  expect(selected()).toEqual([screen.getByRole('button', { name: 'Week 2' })]);

  fireEvent.press(screen.getByText('Week 1'));
  expect(displayedPost().wall_section_id).toBe(1);
  expect(onSelectSection).toHaveBeenCalledTimes(1);

  fireEvent.press(screen.getByText('New'));
  await act(async () => finish({ type: 'cancel' }));
  expect(displayedPost().wall_section_id).toBe(1);

  fireEvent.press(screen.getByText('New'));
  const section = { id: 9, title: 'Week 3' } as never;
  // The user may close this selector and open another one before the service replies.
  act(() => screen.unmount());
  await act(async () => finish({ type: 'success', section }));
  expect(displayedPost().wall_section_id).toBe(9);
  expect(onSelectSection).toHaveBeenCalledTimes(1);
});
