// Some libraries call `console.log`, and the first call is slow in browsers. The app itself never uses it.
// eslint-disable-next-line no-console -- this is the only file that may use `console.log`
console.log = () => {};
