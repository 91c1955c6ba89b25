import { browserTexts } from './browserTexts';

// A browser has no key store. This one serves development only and keeps secrets apart from files.
export const secureStore = browserTexts('secrets');
