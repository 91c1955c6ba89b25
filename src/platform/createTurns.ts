/**
 * Makes a function that runs operations one after the other: each begins with what the one before it has left, also when
 * that has failed. Operations with another key do not wait.
 */
export function createTurns<Key>() {
  const last = new Map<Key, Promise<unknown>>();
  return function inTurn<Result>(key: Key, operation: () => Promise<Result>): Promise<Result> {
    const result = (last.get(key) ?? Promise.resolve()).then(operation);
    last.set(
      key,
      result.catch(() => {}), // whoever wanted the operation hears of it
    );
    return result;
  };
}
