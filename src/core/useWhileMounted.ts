import { settleOnlyIf } from './whileHere';
import { useIsMounted } from './useIsMounted';

/**
 * Returns a function that ties a request to the component, for example a dialog. If the component unmounts before the
 * response arrives, the code after `await whileMounted(request)` doesn't run.
 */
export function useWhileMounted() {
  const isMounted = useIsMounted();
  return <Result>(request: Promise<Result>) => settleOnlyIf(() => isMounted.current, request);
}
