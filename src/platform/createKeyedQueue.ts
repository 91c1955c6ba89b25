/**
 * Creates a function that runs operations with the same key one after another, even if one of them fails. Operations
 * with different keys don't wait for each other.
 */
export function createKeyedQueue<Key>() {
  const lastOperations = new Map<Key, Promise<unknown>>();
  return function enqueue<Result>(key: Key, operation: () => Promise<Result>): Promise<Result> {
    const result = (lastOperations.get(key) ?? Promise.resolve()).then(operation);
    lastOperations.set(
      key,
      result.catch(() => {}), // the caller handles the error
    );
    return result;
  };
}
