import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { versionedPath } from '@/core/rest/VersionedPath';
import { toCamelCaseKeys, toSnakeCaseKeys } from '@/records/keyCase';
import { rejectIfRefused } from '../replies/rejectIfRefused';
import { attributesOf, attributesOfEach } from '../replies/readDataOrError';

/** A board section as returned by the service. It isn't validated, and its dates are strings. */
export type FetchedWallSection = {
  id: number;
  title: string;
  sortIndex: number;
  updatedAt: string;
  createdAt: string;
  color: string | null;
};

export const fetchWallSections = createRestRequestData<{ wallId: number }, FetchedWallSection[]>({
  path: versionedPath('/wall_sections'),
  searchParams: toSnakeCaseKeys,
  processResponse: async (response) =>
    toCamelCaseKeys(attributesOfEach<any>((await response.json()).data)),
});

export const createWallSection = createRestRequestData<
  { wallId: number; title: string },
  FetchedWallSection
>({
  method: 'post',
  path: versionedPath('/wall_sections'),
  body: toSnakeCaseKeys,
  processResponse: async (response) =>
    toCamelCaseKeys(attributesOf<any>((await rejectIfRefused(response.json())).data)),
});
