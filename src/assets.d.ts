// Metro turns an imported asset into a number that stands for it.
declare module '*.png' {
  const picture: number;
  export default picture;
}

declare module '*.jpeg' {
  const picture: number;
  export default picture;
}

declare module '*.ttf' {
  const font: number;
  export default font;
}
