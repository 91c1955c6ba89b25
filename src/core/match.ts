/** Returns the result that belongs to a value: `match(formFactor, { mobile: 24, tablet: 48 })`. */
export const match = <Key extends PropertyKey, Result>(value: Key, cases: Record<Key, Result>) =>
  cases[value];
