import { existsSync } from 'node:fs';
import { fonts } from '../../app.config';
import { families } from './fonts.web';
import { getFontStyle } from './getFontStyle';

it('adds every browser font to the native project too', () => {
  expect(fonts.map(({ family }) => family).sort()).toEqual(Object.keys(families).sort());
  expect(fonts.filter(({ file }) => !existsSync(file))).toEqual([]);
});

it("requests each font in its own weight so that the system doesn't embolden it", () => {
  for (const { family, weight = 400 } of fonts) {
    expect(getFontStyle(family)).toEqual({ fontFamily: family, fontWeight: String(weight) });
  }
});
