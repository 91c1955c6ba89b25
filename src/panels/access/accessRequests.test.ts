import { fetchWallAccess, updateWallAccess, type WallAccess } from '@/api/boards/access';
import { createAccessRequests } from './accessRequests';

type Reply = Pick<PromiseWithResolvers<unknown>, 'resolve' | 'reject'>;

/** A service whose answers come when the test says so. */
function open() {
  const held: WallAccess['permission'][] = [];
  const asked: { request: unknown; reply: Reply }[] = [];
  const client = {
    request: (request: unknown) =>
      new Promise((resolve, reject) => asked.push({ request, reply: { resolve, reject } })),
  };
  const requests = createAccessRequests(client as never, 1, (access) =>
    held.push(access.permission),
  );
  const answer = async (place: number, reply: unknown) => {
    asked[place]!.reply.resolve(reply);
    await new Promise(setImmediate);
  };
  return { held, asked, answer, ...requests };
}

it('lets no slow answer undo a change', async () => {
  const { held, answer, refreshWallAccess, updateWallAccess } = open();
  void refreshWallAccess();
  await Promise.resolve();
  void updateWallAccess({ permission: 'read' });
  await answer(1, { permission: 'read' });
  await answer(0, { permission: 'administer' });
  expect(held).toEqual(['read']);
});

it('asks for nothing beside a change, and asks again after a failed one', async () => {
  const { held, asked, answer, ...requests } = open();
  const refused = expect(requests.updateWallAccess({ permission: 'edit' })).rejects.toThrow('No.');
  void requests.refreshWallAccess();
  await Promise.resolve();
  expect(asked.map(({ request }) => request)).toEqual([updateWallAccess]);

  await answer(0, { errors: [{ detail: 'No.' }] });
  await refused;
  expect(asked.slice(1).map(({ request }) => request)).toEqual([fetchWallAccess, fetchWallAccess]);
  expect(held).toEqual([]);
  await answer(1, { permission: 'write' });
  expect(held).toEqual(['write']);
});
