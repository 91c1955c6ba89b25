import { fetchWallAccess, updateWallAccess, type WallAccess } from '@/api/boards/access';
import { createWallAccessApi } from './wallAccessApi';

type Reply = Pick<PromiseWithResolvers<unknown>, 'resolve' | 'reject'>;

/** Creates the API with a mock service, which replies to a request when the test calls `respond`. */
function createApi() {
  const received: WallAccess['permission'][] = [];
  const sent: { request: unknown; reply: Reply }[] = [];
  const client = {
    request: (request: unknown) =>
      new Promise((resolve, reject) => sent.push({ request, reply: { resolve, reject } })),
  };
  const requests = createWallAccessApi(client as never, 1, (access) =>
    received.push(access.permission),
  );
  const respond = async (index: number, response: unknown) => {
    sent[index]!.reply.resolve(response);
    await new Promise(setImmediate);
  };
  return { received, sent, respond, ...requests };
}

it('ignores a slow response to a request sent before a change', async () => {
  const { received, respond, refreshWallAccess, updateWallAccess } = createApi();
  void refreshWallAccess();
  await Promise.resolve();
  void updateWallAccess({ permission: 'read' });
  await respond(1, { permission: 'read' });
  await respond(0, { permission: 'administer' });
  expect(received).toEqual(['read']);
});

it('fetches nothing while a change is being saved, and fetches again if the change fails', async () => {
  const { received, sent, respond, ...requests } = createApi();
  const rejection = expect(requests.updateWallAccess({ permission: 'edit' })).rejects.toThrow(
    'No.',
  );
  void requests.refreshWallAccess();
  await Promise.resolve();
  expect(sent.map(({ request }) => request)).toEqual([updateWallAccess]);

  await respond(0, { errors: [{ detail: 'No.' }] });
  await rejection;
  expect(sent.slice(1).map(({ request }) => request)).toEqual([fetchWallAccess, fetchWallAccess]);
  expect(received).toEqual([]);
  await respond(1, { permission: 'write' });
  expect(received).toEqual(['write']);
});
