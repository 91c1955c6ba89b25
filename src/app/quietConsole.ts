// Some libraries write plain lines in passing, and a browser takes its time for the first one. The app itself has none.
// eslint-disable-next-line no-console -- this is the one place that may touch it
console.log = () => {};
