// esbuild bundles the scripts in this folder, and imports SVG files as text.
declare module '*.svg' {
  const text: string;
  export default text;
}
