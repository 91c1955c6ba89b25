// Metro replaces each imported asset with a number, which components such as `Image` accept as their source.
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
