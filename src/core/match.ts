/** Selects a result by value, instead of a chain of conditions: `match(formFactor, { mobile: 24, tablet: 48 })`. */
export const match = <Key extends PropertyKey, Result>(value: Key, cases: Record<Key, Result>) =>
  cases[value];
