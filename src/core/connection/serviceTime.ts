/**
 * How far the device's clock is behind the service's, in milliseconds. Many tablets don't set their clock
 * automatically.
 */
let clockOffset = 0;

/**
 * Updates `clockOffset` from the `Date` header of a response. A cached response has an older date, so the largest
 * difference is the best estimate.
 */
export function updateServiceTime({ headers }: Response) {
  const offset = Date.parse(headers.get('Date') ?? '') - Date.now();
  if (offset > clockOffset) clockOffset = offset;
}

/** Returns the current time by the service's clock. Use it for values that the service compares with its own time. */
export const serviceTime = () => Date.now() + clockOffset;
