import { render } from '@testing-library/react-native';
import type { ApiClient, ApiClientOptions } from './ApiClient';
import { ApiClientExtensionProvider, ApiClientProvider, useApiClient } from './ApiClientProvider';

const options: ApiClientOptions = { injectedHeaders: { Authorization: 'Bearer user' } };
const withBoardToken = () => ({ injectedHeaders: { Authorization: 'Bearer board' } });

it('provides a board with its own client, and keeps both clients on a re-render', () => {
  const clients: ApiClient[] = [];
  const Reader = () => void clients.push(useApiClient());
  const view = () => (
    <ApiClientProvider host="corkel.test" options={options}>
      <Reader />
      <ApiClientExtensionProvider host="boards.test" options={withBoardToken}>
        <Reader />
      </ApiClientExtensionProvider>
    </ApiClientProvider>
  );

  render(view()).rerender(view());

  const [outer, board, ...afterwards] = clients;
  expect(board).toMatchObject({
    host: 'boards.test',
    options: { injectedHeaders: { Authorization: 'Bearer board' } },
  });
  expect(afterwards).toEqual([outer, board]);
  expect(afterwards[0]).toBe(outer);
  expect(afterwards[1]).toBe(board);
});
