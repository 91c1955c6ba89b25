import type { ClassList } from './classResolver';
import { useTailwind } from './TailwindContainer';

/** Another name for `useTailwind`. Not used by the app. */
export { useTailwind as useAugmentedTailwind };
export default useTailwind;

export type AugmentedTailwindClass = ClassList;
