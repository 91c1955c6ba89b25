import { useState } from 'react';

/** Digits to type again, for somebody who should think twice. */
export function useRandomCode(digitCount: number) {
  const draw = () => `${Math.floor(Math.random() * 10 ** digitCount)}`.padStart(digitCount, '0');
  const [randomCode, setRandomCode] = useState(draw);
  return { randomCode, regenerateCode: () => setRandomCode(draw()) };
}
