import { RequestClass } from '@/core/requests/RequestClass';
import { answerOf, type Answer } from '../replies/answerOf';

export const WallApi = {
  /** The boards of the signed-in user. */
  fetchWalls: (): Promise<Answer> => WallApi.fetchSection2(`/users/${RequestClass.userId}/walls`),

  fetchSection2: (path: string): Promise<Answer> =>
    answerOf(`${RequestClass.host()}${path}`, { headers: RequestClass.headers() }),
};
