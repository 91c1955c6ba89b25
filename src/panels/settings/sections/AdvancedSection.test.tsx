import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { checkWallAvailability } from '@/api/boards/addressChecks';
import { SettingsNotifications } from '../settingsAlerts';
import { AdvancedSection } from './AdvancedSection';

jest.mock('@/api/boards/addressChecks');
jest.mock('@/core/whileSameScreen', () => ({ whileSameScreen: (promise: unknown) => promise }));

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

/** Delays the service's responses about whether a name is available until the test calls the returned function. */
function delayResponses() {
  const responses: ((isFree: boolean) => void)[] = [];
  jest
    .mocked(checkWallAvailability)
    .mockImplementation(() => new Promise((resolve) => responses.push(resolve)));
  return (index: number, isFree: boolean) => act(async () => responses[index]!(isFree));
}

it('saves only the last of two names, whichever response arrives first', async () => {
  const respond = delayResponses();
  const { submit, saved } = renderSection();
  submit('etna');
  submit('fuji');
  await respond(1, true);
  await respond(0, true);
  expect(saved()).toEqual(['fuji']);
});

it('applies a response to the submitted name, not to text that was typed later', async () => {
  const respond = delayResponses();
  const { submit, saved, field } = renderSection();
  submit('etna');
  fireEvent.changeText(field, 'etna_2');
  await respond(0, true);
  expect(saved()).toEqual(['etna']);

  submit('fuji');
  fireEvent.changeText(field, 'fuji_2');
  await respond(1, false);
  expect(screen.queryByText('This address is already in use.')).toBeNull();
});

it('lets the user retry a taken name, because it may be available by now', async () => {
  const respond = delayResponses();
  const { submit, saved, field } = renderSection();
  submit('etna');
  await respond(0, false);
  expect(screen.getByText('This address is already in use.')).toBeTruthy();
  fireEvent.changeText(field, 'etn');
  submit('etna');
  await respond(1, true);
  expect(saved()).toEqual(['etna']);
});

it('shows an error when a name cannot be checked', async () => {
  const show = jest.spyOn(SettingsNotifications, 'show').mockReturnValue(undefined as never);
  jest.mocked(checkWallAvailability).mockRejectedValue(new Error('offline'));
  const { submit, saved, field } = renderSection();
  submit('etna');
  await act(async () => {});
  expect(show).toHaveBeenCalledTimes(1);
  expect([saved(), field.props.value]).toEqual([[], 'etna']);
});
