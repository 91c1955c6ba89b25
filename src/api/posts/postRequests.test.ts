import { NoResponseError } from '@/core/failureText';
import { Refusal } from '@/core/refusal';
import { RequestClass } from '@/core/requests/RequestClass';
import { bindStore } from '@/core/store/store';
import { showSystemAlert } from '@/platform/systemAlert';
import * as requests from './postRequests';

jest.mock('@/platform/systemAlert', () => ({ showSystemAlert: jest.fn() }));

const board = { id: 12, title: 'Field trip' };
const refusal = { message: 'Only an admin can do that.', private: true };

beforeEach(() => {
  jest.restoreAllMocks();
  jest.spyOn(console, 'warn').mockReturnValue();
  bindStore({ getState: () => ({ app: { user: { id: 7 } } }) } as never);
});

it.each([
  ['deleting a post', 'del', () => requests.deletePostAsync(5)],
  ['creating a post', 'post', () => requests.createNewPost(board, { subject: 'Herons' })],
] as const)('%s fails when the service refuses', async (_, method, sendRequest) => {
  jest.spyOn(RequestClass, method).mockResolvedValue(refusal);
  await expect(sendRequest()).rejects.toThrow(refusal.message);
});

it('creates a post with the user as its author and with a default width', async () => {
  const post = jest.spyOn(RequestClass, 'post').mockResolvedValue({ id: 101 });
  const attributes = { subject: 'Herons', color: 'red' };
  await expect(requests.createNewPost(board, attributes)).resolves.toEqual({ id: 101 });
  const [path, body] = post.mock.lastCall!;
  expect([path, JSON.stringify(body)]).toEqual([
    '/wishes',
    '{"wall_id":12,"author_id":7,"subject":"Herons","width":200}',
  ]);
  expect(attributes).toHaveProperty('width', 200);
});

describe('clearing all posts', () => {
  const ask = () => {
    const outcomes: unknown[] = [];
    requests.clearAllPosts(board, (outcome) => outcomes.push(outcome));
    const [, message, buttons, options] = jest.mocked(showSystemAlert).mock.lastCall!;
    return { outcomes, message, buttons: buttons!, options: options! };
  };
  const settle = () => new Promise(process.nextTick);

  it('asks for confirmation, and deletes nothing when the alert is dismissed', () => {
    const get = jest.spyOn(RequestClass, 'get');
    const { outcomes, message, buttons, options } = ask();
    expect(message).toContain('all the posts on Field trip?');
    expect(buttons.map(({ text }) => text)).toEqual(['Cancel', 'Clear posts']);
    options.onDismiss!();
    expect(outcomes).toEqual([{ error: null }]);
    expect(get).not.toHaveBeenCalled();
  });

  it('continues after a post that could not be deleted, and returns the failure at the end', async () => {
    jest.spyOn(RequestClass, 'get').mockResolvedValue([{ id: 1 }, { id: 2 }, {}, { id: 3 }]);
    const del = jest.spyOn(RequestClass, 'del').mockResolvedValue({});
    del.mockResolvedValueOnce(refusal);
    const { outcomes, buttons } = ask();
    buttons[1]!.onPress!();
    await settle();
    expect(del.mock.calls).toEqual([['/wishes/1'], ['/wishes/2'], ['/wishes/3']]);
    expect(outcomes).toEqual([{ error: new Refusal(refusal.message) }]);
  });

  it('stops at the first deletion without a response, and returns the error', async () => {
    jest.spyOn(RequestClass, 'get').mockResolvedValue([{ id: 1 }, { id: 2 }, { id: 3 }]);
    const del = jest.spyOn(RequestClass, 'del').mockResolvedValueOnce({});
    const noResponse = new NoResponseError('timeout');
    del.mockRejectedValueOnce(noResponse);
    const { outcomes, buttons } = ask();
    buttons[1]!.onPress!();
    await settle();
    expect(del.mock.calls).toEqual([['/wishes/1'], ['/wishes/2']]);
    expect(outcomes).toEqual([{ error: noResponse }]);
  });

  it('stops deleting when another user signs in', async () => {
    let userChangeCount = 1;
    bindStore({ getState: () => ({ app: {}, userChangeCount }) } as never);
    jest.spyOn(RequestClass, 'get').mockResolvedValue([{ id: 1 }, { id: 2 }]);
    const del = jest.spyOn(RequestClass, 'del').mockImplementation(async () => {
      await null;
      userChangeCount += 1;
    });
    const { buttons } = ask();
    buttons[1]!.onPress!();
    await settle();
    expect(del.mock.calls).toEqual([['/wishes/1']]);
  });

  it.each([{ error: 'Unauthorized' }, { message: 'Try again later.' }])(
    'returns a failure when the reply to the request for posts is %j',
    async (reply) => {
      jest.spyOn(RequestClass, 'get').mockResolvedValue(reply);
      const { outcomes, buttons } = ask();
      buttons[1]!.onPress!();
      await settle();
      expect(outcomes).toEqual([{ error: expect.any(Error) }]);
    },
  );
});
