import { remoteConfigRegistry } from '@/core/remoteConfig/remoteConfigRegistry';
import type { BodyFormat } from './BodySelection';
import {
  attributeCommand,
  commandScript,
  convertBodySelection,
  editorPageUrl,
  type EditorCommand,
} from './editorPage';

it.each([
  ['static.test', 'editor', 'https://static.test/editor'],
  ['static.test', '/editor', 'https://static.test/editor'],
  ['http://10.0.0.2:4600', '/editor', 'http://10.0.0.2:4600/editor'],
])('returns the URL for the host %s and the path %s', (host, path, url) => {
  jest
    .spyOn(remoteConfigRegistry, 'get')
    .mockImplementation((key) => (key === 'post_modal_editor_host' ? host : path));
  expect(editorPageUrl()).toBe(url);
});

it.each<[Record<string, unknown>, object]>([
  [
    { bold: true, href: 'https://a.test' },
    { bold: true, hyperlink: 'https://a.test' },
  ],
  [
    { strike: true, heading1: true, mark: true },
    { strikethrough: true, highlight: true },
  ],
  [{ italic: true, href: false, number: true }, { italic: true }],
])('converts the formats %j from the page to %j', (activeAttributes, attributes) => {
  const selection = convertBodySelection({ selectedText: 'lava', activeAttributes });
  expect(selection).toEqual({ text: 'lava', attributes });
});

it.each<[BodyFormat, boolean | string | null, EditorCommand]>([
  ['highlight', true, { type: 'ACTIVATE_ATTRIBUTE', name: 'mark' }],
  ['hyperlink', 'a.test', { type: 'ACTIVATE_ATTRIBUTE', name: 'href', value: 'a.test' }],
  ['hyperlink', null, { type: 'DEACTIVATE_ATTRIBUTE', name: 'href' }],
  ['italic', false, { type: 'DEACTIVATE_ATTRIBUTE', name: 'italic' }],
])('returns the command that sets the format %s to %j', (format, value, command) => {
  expect(attributeCommand(format, value)).toEqual(command);
});

it('sends special characters unchanged in a one-line script, which does nothing until the page is ready', () => {
  const value = `"); alert('x\\' \u2028\u2029\n</script>`;
  const script = commandScript(attributeCommand('hyperlink', value));
  const dispatch = jest.fn();

  expect(script).not.toMatch(/[\n\u2028\u2029]/);
  new Function('dispatch', script)(dispatch);
  expect(dispatch).toHaveBeenCalledWith(expect.objectContaining({ value }));
  expect(() => new Function('dispatch', script)(undefined)).not.toThrow();
});
