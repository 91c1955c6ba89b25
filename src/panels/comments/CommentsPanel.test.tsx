import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ApiClientProvider } from '@/core/rest/ApiClientProvider';
import { createTestStore } from '@/core/store/createTestStore.testing';
import { bindStore } from '@/core/store/store';
import { aWall } from '@/records/records.testing';
import type { Wall } from '@/records/Wall';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import { CommentsPanel } from './CommentsPanel';

it('asks before closing if changes to a comment are being saved or were refused, but not if the user has undone them', async () => {
  const ada = { id: 7, username: 'ada' };
  bindStore(createTestStore(function* () {}) as never);
  let refuse = () => {};
  globalThis.fetch = async (_url, options) =>
    options?.method === 'PUT'
      ? new Promise((resolve) => (refuse = () => resolve(Response.json({ error: 'Not now.' }))))
      : Response.json([{ id: 3, body: 'Well done', user: ada }]);
  const showAlert = jest.spyOn(AlertModule, 'showAlert').mockReturnValue(undefined as never);
  render(
    <QueryClientProvider client={new QueryClient()}>
      <ApiClientProvider host="corkel.test">
        <CommentsPanel
          user={ada}
          corkel={aWall() as unknown as Wall}
          wish={{ id: 1 }}
          close={() => {}}
        />
      </ApiClientProvider>
    </QueryClientProvider>,
  );
  fireEvent.press(await screen.findByLabelText('More'));
  fireEvent.press(screen.getByText('Edit comment'));
  const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)));
  const closeAndKeepChanges = async () => {
    await press('CLOSE');
    await act(async () => showAlert.mock.lastCall![0].buttons[0]!.onPress!({} as never));
  };

  fireEvent.changeText(screen.getByDisplayValue('Well done'), 'Well done, Mateo');
  await press('SAVE');
  await closeAndKeepChanges();
  expect(showAlert).toHaveBeenCalledTimes(1);

  await act(async () => refuse());
  await closeAndKeepChanges();
  expect(showAlert).toHaveBeenCalledTimes(2);

  fireEvent.changeText(screen.getByDisplayValue('Well done, Mateo'), 'Well done');
  await press('CLOSE');
  expect(showAlert).toHaveBeenCalledTimes(2);
});
