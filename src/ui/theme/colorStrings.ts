/** Converts "#abcdef" or "abcdef" to "rgb(171,205,239)". */
export function hexToRgbString(hex: string): string {
  // A failed match falls back to an empty array, so `digits` is undefined and bad input reaches
  // the throw. Exactly six digits pass: "#abc" is rejected.
  const [, digits] = /^#?([\da-f]{6})$/i.exec(hex) ?? [];
  if (!digits) throw new Error(`Invalid hex string: ${hex}`);
  const components = digits.match(/../g)!.map((pair) => parseInt(pair, 16));
  return `rgb(${components.join(',')})`;
}

/** Replaces the alpha of a hex, rgb or rgba colour. */
export function colorWithAlpha(color: string, alpha: number): string {
  const rgb = color.startsWith('rgb') ? color : hexToRgbString(color);
  const components = rgb.replace(/^rgba?\(|\)$/g, '').split(',');
  // The alpha of an rgba string is a fourth component and is dropped here.
  const [red, green, blue] = components.map((component) => parseInt(component, 10));
  return `rgba(${red}, ${green}, ${blue}, ${alpha})`;
}

export function rgbStringToHex(rgb: string): string {
  const components = /^rgb\( *(\d{1,3}), *(\d{1,3}), *(\d{1,3})\)$/.exec(rgb)?.slice(1);
  if (!components) throw new Error(`Invalid RGB string: ${rgb}`);
  // Three digits allow values up to 999, so 300 is capped to 255 and gives "ff". Padding turns 5
  // into "05".
  const pairs = components.map((component) =>
    Math.min(Number(component), 255).toString(16).padStart(2, '0'),
  );
  return `#${pairs.join('')}`;
}
