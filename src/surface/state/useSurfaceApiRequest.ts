import { createUseApiRequestHook } from '@/core/http/createUseApiRequestHook';
import { useNativeSurfaceConnectionContext } from './SurfaceContext';

/** Sends a factory's requests where the open board lies, as whoever opened it. */
export const useSurfaceApiRequest = createUseApiRequestHook(useNativeSurfaceConnectionContext);
