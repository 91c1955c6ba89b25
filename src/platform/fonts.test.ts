import path from 'node:path';
import { fonts } from '../../app.config';
import { families } from './fonts.web';

it('puts every font that a browser loads into the native project too', () => {
  const filesInBrowser = Object.entries(families).map(([family, file]) => [
    family,
    path.basename((file as { testUri: string }).testUri),
  ]);
  const filesOnPhone = fonts.map(({ family, file }) => [family, path.basename(file)]);
  expect(Object.fromEntries(filesOnPhone)).toEqual(Object.fromEntries(filesInBrowser));
});
