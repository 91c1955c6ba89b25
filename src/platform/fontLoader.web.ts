/** A browser keeps a text's place until its font is there, so it is enough that it knows the font. */
export const isFontReady = (family: string): boolean =>
  [...document.fonts].some((font) => font.family === family);

// The packager gives a browser the address of a file where a device gets a number.
function addFont(family: string, file: number): FontFace {
  const font = new FontFace(family, `url(${file})`);
  document.fonts.add(font);
  return font;
}

export async function loadFont(family: string, file: number): Promise<void> {
  await addFont(family, file).load();
}

/** The browser fetches the file when the first text needs it. */
export async function offerFont(family: string, file: number): Promise<void> {
  addFont(family, file);
}
