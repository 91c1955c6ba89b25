import { ApiClient } from '@/core/rest/ApiClient';
import { addWishCommentRequest } from './commentRequests';

const send = (reply: Response) => {
  globalThis.fetch = jest.fn(async () => reply);
  const comment = { wishId: 5, htmlBody: 'As wide as an island' };
  return new ApiClient('corkel.test').request(addWishCommentRequest, comment);
};

it('treats an empty response as a success', async () => {
  await expect(send(new Response(null, { status: 204 }))).resolves.toEqual({});
});

it.each<[string, Response, string | RegExp]>([
  ['an error reply from the service', Response.json({}, { status: 500 }), /try again later/],
  [
    'a timeout of the gateway',
    Response.json({ message: 'Endpoint request timed out' }, { status: 504 }),
    /try again later/,
  ],
  ['a refusal without a reason', Response.json({ message: 'Forbidden' }, { status: 403 }), ''],
])('treats %s as a failure', async (_, reply, message) => {
  await expect(send(reply)).rejects.toThrow(message);
});
