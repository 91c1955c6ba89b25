import { onlyIf } from './whileHere';
import { useIsMounted } from './useIsMounted';

/** For a window over a screen: after `await whileMounted(request)` the view that asked is still there. */
export function useWhileMounted() {
  const isMounted = useIsMounted();
  return <Answer>(answer: Promise<Answer>) => onlyIf(() => isMounted.current, answer);
}
