import { extractColors, extractPreviewColors, getBGColor } from './boardColors';

const background = { luminance_name: 'dark', dominant_color_as_rgb: 'rgb(12,34,56)' };

it("uses the background's colours, or those of a light board by default", () => {
  expect(extractColors({ background })).toEqual({
    luminanceName: 'dark',
    foregroundColor: 'rgba(255,255,255,0.5)',
    backgroundColor: 'rgb(12,34,56)',
  });
  expect(extractColors({})).toEqual({
    luminanceName: 'light',
    foregroundColor: 'rgba(0,0,0,0.54)',
    backgroundColor: 'rgba(0,0,0,0.54)',
  });
});

it.each([
  [{ image_color: 'rgb(1,2,3)', primary_color_as_rgb: 'rgb(4,5,6)' }, 'rgba(1,2,3,1)'],
  [{ image_color: null, primary_color_as_rgb: 'rgb(4,5,6)' }, 'rgba(4,5,6,1)'],
  [{}, 'rgba(0,0,0,0.54)'],
])('previews the background %j with the colour %s', (attributes, color) => {
  const { previewAttributes } = extractPreviewColors({ background_attributes: attributes });
  expect(previewAttributes.backgroundColor).toBe(color);
});

it('makes the background colour translucent', () => {
  expect(getBGColor({ background })).toBe('rgba(12,34,56,0.75)');
  expect(getBGColor({ background }, 1)).toBe('rgba(12,34,56,1)');
  expect(getBGColor({})).toBe('rgba(0,0,0,0)');
});
