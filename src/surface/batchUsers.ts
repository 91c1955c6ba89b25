/** In milliseconds. */
const updateInterval = 300;

/**
 * Creates a function that collects users as they arrive, and passes them to `add` in batches. Each update re-renders
 * everything that uses the board's data, so don't add them one by one. Don't wait for all of them either, because a
 * single lost response would leave all users without a name until it times out.
 */
export function batchUsers<User>(add: (users: User[]) => void) {
  const arrived: User[] = [];
  return (user: User) => {
    if (arrived.push(user) === 1) setTimeout(() => add(arrived.splice(0)), updateInterval);
  };
}
