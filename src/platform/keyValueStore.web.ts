import { createBrowserStore } from './createBrowserStore';

const values = createBrowserStore('values');

export const keyValueStore = {
  getItem: values.get,
  setItem: values.set,
  removeItem: values.delete,
  getKeys: values.names,
};
