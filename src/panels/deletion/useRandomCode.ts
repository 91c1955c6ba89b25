import { useState } from 'react';

/** Creates a random code that the user must type to confirm an action. */
export function useRandomCode(digitCount: number) {
  const createCode = () =>
    `${Math.floor(Math.random() * 10 ** digitCount)}`.padStart(digitCount, '0');
  const [randomCode, setRandomCode] = useState(createCode);
  return { randomCode, regenerateCode: () => setRandomCode(createCode()) };
}
