import { existsSync } from 'node:fs';
import { fonts } from '../../app.config';
import { families } from './fonts.web';

it('puts every font that a browser loads into the native project too', () => {
  expect(fonts.map(({ family }) => family).sort()).toEqual(Object.keys(families).sort());
  expect(fonts.filter(({ file }) => !existsSync(file))).toEqual([]);
});
