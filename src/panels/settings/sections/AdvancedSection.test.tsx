import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { checkWallAvailability } from '@/api/boards/addressNames';
import { SettingsNotifications } from '../messages';
import { AdvancedSection } from './AdvancedSection';

jest.mock('@/api/boards/addressNames');
jest.mock('@/core/whileHere', () => ({ whileHere: (answer: unknown) => answer }));

function renderSection() {
  const onUpdateWallName = jest.fn();
  render(
    <AdvancedSection
      wallName="volcanoes"
      wallNamespace="ada"
      defaultName="volcanoes"
      wallPublicKey="x7k2"
      wallFullLink="https://corkel.test/ada/volcanoes"
      onUpdateWallName={onUpdateWallName}
      onCopyLink={() => {}}
    />,
  );
  const field = screen.getByLabelText('URL');
  return {
    field,
    saved: () => onUpdateWallName.mock.calls.flat(),
    submit(name: string) {
      fireEvent.changeText(field, name);
      fireEvent(field, 'submitEditing', {});
    },
  };
}

/** Answers each question about a name when the test says so. */
function holdAnswers() {
  const answers: ((isFree: boolean) => void)[] = [];
  jest
    .mocked(checkWallAvailability)
    .mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  return (index: number, isFree: boolean) => act(async () => answers[index]!(isFree));
}

it('of two names only the last one counts, whichever answer comes first', async () => {
  const answer = holdAnswers();
  const { submit, saved } = renderSection();
  submit('etna');
  submit('fuji');
  await answer(1, true);
  await answer(0, true);
  expect(saved()).toEqual(['fuji']);
});

it('saves the name that was asked about, and calls no other one taken', async () => {
  const answer = holdAnswers();
  const { submit, saved, field } = renderSection();
  submit('etna');
  fireEvent.changeText(field, 'etna_2');
  await answer(0, true);
  expect(saved()).toEqual(['etna']);

  submit('fuji');
  fireEvent.changeText(field, 'fuji_2');
  await answer(1, false);
  expect(screen.queryByText('This address is already in use.')).toBeNull();
});

it('says so when nobody knows whether a name is free', async () => {
  const show = jest.spyOn(SettingsNotifications, 'show').mockReturnValue(undefined as never);
  jest.mocked(checkWallAvailability).mockRejectedValue(new Error('offline'));
  const { submit, saved, field } = renderSection();
  submit('etna');
  await act(async () => {});
  expect(show).toHaveBeenCalledTimes(1);
  expect([saved(), field.props.value]).toEqual([[], 'etna']);
});
