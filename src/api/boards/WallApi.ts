import { RequestClass } from '@/core/requests/RequestClass';
import { fetchAnswer, type Answer } from '../replies/fetchAnswer';

export const WallApi = {
  fetchWalls: (): Promise<Answer> => WallApi.fetchSection2(`/users/${RequestClass.userId}/walls`),

  fetchSection2: (path: string): Promise<Answer> =>
    fetchAnswer(`${RequestClass.host()}${path}`, { headers: RequestClass.headers() }),
};
