import { accepted } from '@/api/replies/accepted';
import { createHttpRequestFactory, relative } from '@/core/http/createHttpRequestFactory';
import { pathSegment } from '@/core/rest/pathSegment';
import { SurfaceState } from './SurfaceState';

export const fetchWallStartingStateRequest = createHttpRequestFactory(
  (namespace: string, name: string) => ({
    endpoint: relative(
      `/api/1/corkel-starting-state/${pathSegment(namespace)}/${pathSegment(name)}`,
    ),
    processResponse: async (response) => SurfaceState.parse(await accepted(response.json())),
  }),
);
