import { getExportedFileName, getFileExtension } from './exportedFile';

it.each([
  ['ada/field-trip-x7k2', 'pdf', 'corkel-field-trip-x7k2.pdf'],
  ['ada/a/b', 'csv', 'corkel-a_b.csv'],
  ['a', 'pdf/../../x', 'corkel-a.pdf_.._.._x'],
  ['a', getFileExtension('https://corkel.test/ada/a.csv?next=/a.b\\c'), 'corkel-a.b_c'],
])('saves the board %j as %j under the name %j', (address, extension, fileName) => {
  expect(getExportedFileName(address, extension)).toBe(fileName);
});
