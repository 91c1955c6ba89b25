import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { toSnakeCaseKeys } from '@/records/keyCase';
import { accepted } from '../replies/accepted';

export type RemakeChoice = {
  title: string;
  description: string;
  withPosts: boolean;
  withSamePrivacy: boolean;
  withOriginalAuthors: boolean;
  /** Without one, the board belongs to the person's own account. */
  libraryId?: number;
};

/** Has a board made after another one, which takes the service a while. */
export const startRemake = createRestRequestData<
  { wallId: number; choice: RemakeChoice },
  { remake_token?: string }
>({
  method: 'post',
  path: ({ wallId }) => `/walls/${wallId}/remake`,
  body: ({ choice }) => toSnakeCaseKeys(choice),
  processResponse: (response) => accepted(response.json()),
});

export type RemakeStatus = {
  status?: 'in-progress' | 'success' | 'failed' | (string & {});
  /** Of the new board, once it is there. */
  url?: string;
};

export const fetchRemakeStatus = createRestRequestData<
  { wallId: number; token: string },
  RemakeStatus
>({
  path: ({ wallId }) => `/walls/${wallId}/remake_status`,
  searchParams: ({ token }) => ({ remake_token: token }),
  processResponse: (response) => accepted(response.json()),
});
