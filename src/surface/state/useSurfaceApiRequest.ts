import { createUseApiRequestHook } from '@/core/http/createUseApiRequestHook';
import { useNativeSurfaceConnectionContext } from './SurfaceContext';

/** Sends requests to the open board's host, with the token that the board was opened with. */
export const useSurfaceApiRequest = createUseApiRequestHook(useNativeSurfaceConnectionContext);
