import { settleOnlyIf } from './whileSameScreen';
import { useIsMounted } from './useIsMounted';

/**
 * Like `whileSameScreen`, but ties a request to the component that calls this hook, such as a dialog. If the component
 * unmounts before the response arrives, the code after `await whileMounted(request)` doesn't run.
 */
export function useWhileMounted() {
  const isMounted = useIsMounted();
  return <Result>(request: Promise<Result>) => settleOnlyIf(() => isMounted.current, request);
}
