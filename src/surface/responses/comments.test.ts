import { ApiClient } from '@/core/rest/ApiClient';
import { addWishCommentRequest } from './comments';

const send = (reply: Response) => {
  globalThis.fetch = jest.fn(async () => reply);
  const comment = { wishId: 5, htmlBody: 'As wide as an island' };
  return new ApiClient('corkel.test').request(addWishCommentRequest, comment);
};

it('takes an empty answer for a yes, unless the service is broken', async () => {
  await expect(send(new Response(null, { status: 204 }))).resolves.toEqual({});
  await expect(send(Response.json({}, { status: 500 }))).rejects.toThrow(/try again later/);
  const outage = { message: 'Endpoint request timed out' };
  await expect(send(Response.json(outage, { status: 504 }))).rejects.toThrow(/try again later/);
});
