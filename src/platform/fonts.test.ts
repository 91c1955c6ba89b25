import { existsSync } from 'node:fs';
import { fonts } from '../../app.config';
import { families } from './fonts.web';
import { typeface } from './typeface';

it('puts every font that a browser loads into the native project too', () => {
  expect(fonts.map(({ family }) => family).sort()).toEqual(Object.keys(families).sort());
  expect(fonts.filter(({ file }) => !existsSync(file))).toEqual([]);
});

it('asks for each font in the weight that it has, so that no letter is made bolder', () => {
  for (const { family, weight = 400 } of fonts) {
    expect(typeface(family)).toEqual({ fontFamily: family, fontWeight: String(weight) });
  }
});
