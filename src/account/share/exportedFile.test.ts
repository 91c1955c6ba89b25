import { getExportedFileName, getFileExtension } from './exportedFile';

it.each([
  ['volcanoes', 'pdf', 'corkel-volcanoes.pdf'],
  ['a/b', 'csv', 'corkel-a_b.csv'],
  ['a', 'pdf/../../x', 'corkel-a.pdf_.._.._x'],
  ['a', getFileExtension('https://corkel.test/ada/a.csv?next=/a.b\\c'), 'corkel-a.b_c'],
])('saves the board %j as %j under the name %j', (boardName, extension, fileName) => {
  expect(getExportedFileName(boardName, extension)).toBe(fileName);
});
