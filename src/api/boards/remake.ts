import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { toSnakeCaseKeys } from '@/records/keyCase';
import { rejectIfRefused } from '../replies/rejectIfRefused';

export type RemakeChoice = {
  title: string;
  description: string;
  withPosts: boolean;
  withSamePrivacy: boolean;
  withOriginalAuthors: boolean;
  /** The library to create the copy in. Defaults to the user's own account. */
  libraryId?: number;
};

/** Starts copying a board. This takes the service a while, so poll `fetchRemakeStatus`. */
export const startRemake = createRestRequestData<
  { wallId: number; choice: RemakeChoice },
  { remake_token?: string }
>({
  method: 'post',
  path: ({ wallId }) => `/walls/${wallId}/remake`,
  body: ({ choice }) => toSnakeCaseKeys(choice),
  processResponse: (response) => rejectIfRefused(response.json()),
});

export type RemakeStatus = {
  status?: 'in-progress' | 'success' | 'failed' | (string & {});
  /** The new board's URL. Undefined until the board exists. */
  url?: string;
};

export const fetchRemakeStatus = createRestRequestData<
  { wallId: number; token: string },
  RemakeStatus
>({
  path: ({ wallId }) => `/walls/${wallId}/remake_status`,
  searchParams: ({ token }) => ({ remake_token: token }),
  processResponse: (response) => rejectIfRefused(response.json()),
});
