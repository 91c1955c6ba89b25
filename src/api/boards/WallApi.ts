import { RequestClass } from '@/core/requests/RequestClass';
import { fetchJsonOrError, type ResponseOrError } from '../replies/fetchJsonOrError';

export const WallApi = {
  fetchWalls: (): Promise<ResponseOrError> =>
    WallApi.fetchSection2(`/users/${RequestClass.userId}/walls`),

  fetchSection2: (path: string): Promise<ResponseOrError> =>
    fetchJsonOrError(`${RequestClass.host()}${path}`, { headers: RequestClass.headers() }),
};
