import { readFetchedWall, refusalOfBoard } from '@/api/boards/wall';
import { accepted } from '@/api/replies/accepted';
import { exchange } from '@/core/connection/exchange';
import { requireAnswer } from '@/core/failureText';
import { createHttpRequestFactory, relative } from '@/core/http/createHttpRequestFactory';
import { Refusal } from '@/core/refusal';
import { SurfaceState } from '../state/SurfaceState';

/** The refusal of a board whose owner can let this person in. */
export class ClosedBoard extends Refusal {}

/**
 * Asks for a board by its number: its address can change, and then belong to another board. A refusal is an answer like
 * the board itself, and counts until there is another one: an outage that follows must not open the board again.
 */
export const fetchSurfaceRequest = createHttpRequestFactory((wallId: number) => ({
  endpoint: relative(`/api/7/walls/${wallId}`),
  processResponse: async (response): Promise<SurfaceState | Refusal> => {
    const reply = await readFetchedWall(response);
    if (reply.type === 'restricted') return new ClosedBoard(refusalOfBoard(reply));
    if (reply.type === 'failure') return new Refusal(refusalOfBoard(reply));
    // Whoever looks a board up gets an address that says by itself who asks.
    const address = reply.wall.links.starting_state!;
    const state = exchange(address, {}, (answer) => {
      requireAnswer(answer);
      return answer.json();
    });
    return SurfaceState.parse(await accepted(state));
  },
}));
