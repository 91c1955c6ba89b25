/**
 * How far the device's clock is behind the service's, in milliseconds. Many tablets don't set their clock
 * automatically.
 */
let clockOffset = 0;

/**
 * Updates `clockOffset` from the `Date` header of a response. A cached response has an older date, which makes the
 * clock seem less slow, so keep the largest offset.
 */
export function updateServiceTime({ headers }: Response) {
  const offset = Date.parse(headers.get('Date') ?? '') - Date.now();
  if (offset > clockOffset) clockOffset = offset;
}

/**
 * Returns the current time, corrected if the device's clock is slow. Use it for times that the service compares with
 * its own clock.
 */
export const serviceTime = () => Date.now() + clockOffset;
