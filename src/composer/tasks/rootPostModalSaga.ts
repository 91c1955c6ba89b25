import type { PostModalDependencies } from '../store/PostModalDependencies';

/** All that the composer does in the background. */
export function* rootPostModalSaga(_dependencies: PostModalDependencies): Generator {}
