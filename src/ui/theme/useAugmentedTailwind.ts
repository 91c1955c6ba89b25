import type { ClassList } from './classResolver';
import { useTailwind } from './TailwindContainer';

export type AugmentedTailwindClass = ClassList;

export { useTailwind as useAugmentedTailwind };
export default useTailwind;
