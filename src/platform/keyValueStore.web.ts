import { browserTexts } from './browserTexts';

const values = browserTexts('values');

export const keyValueStore = {
  getItem: values.get,
  setItem: values.set,
  removeItem: values.delete,
  getNames: values.names,
};
