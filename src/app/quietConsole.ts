// Turn off `console.log`. The app itself never uses it, but some libraries do, and the first call is slow in browsers.
// eslint-disable-next-line no-console -- this is the only file that may use `console.log`
console.log = () => {};
