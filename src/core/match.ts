/** Picks by value where a chain of conditions would: `match(formFactor, { mobile: 24, tablet: 48 })`. */
export const match = <Key extends PropertyKey, Result>(value: Key, cases: Record<Key, Result>) =>
  cases[value];
