/*
 * Checks the two halves of call checking: `readDefinition` turns Kotlin source into parameter
 * types, and `getExpoCallError` compares a call's arguments with such types. Both work on plain
 * text and arrays, so no installed package is read.
 */
import { getExpoCallError } from '../inside/callErrors';
import { readDefinition } from './kotlin';

const source = `
private const val moduleName = "Files"
class FilesModule : Module() {
  override fun definition() = ModuleDefinition {
    Name(moduleName) // Function("old") { }
    Constant("folder") { "a/*" }
    AsyncFunction("copy") { from: Uri, name: String?, sizes: Map<String, Int>?, promise: Promise -> }
    Function("wipe", this@FilesModule::wipe)
    Class("File", File::class) {
      Constructor { uri: Uri -> File(uri) }
      Function("write") { file: File, content: String -> file.write(content) }
      Property("size") { file: File -> file.size }
    }
    View(Preview::class) {
      Events("onLoad")
      Prop("source") { view: Preview, source: Uri -> view.show(source) }
    }
    Function("free") { 1 }
  }
}`;

it('reads what a module defines, including its classes and views', () => {
  expect(readDefinition(source, 'FilesModule')).toEqual({
    name: 'Files',
    definition: {
      properties: ['folder'],
      functions: {
        copy: { isAsync: true, takes: ['Uri', 'String?', 'Map<String, Int>?'] },
        wipe: { isAsync: false, takes: undefined },
        free: { isAsync: false, takes: [] },
      },
      classes: {
        File: { properties: ['size'], functions: { write: { isAsync: false, takes: ['String'] } } },
      },
      views: [
        { name: 'Preview', properties: [], functions: {}, props: ['source'], events: ['onLoad'] },
      ],
    },
  });
});

// The third item is the expected message, or undefined if the call is accepted. A trailing
// `String?` can be omitted, hence "1 to 2".
it.each([
  [['Uri', 'String?'], ['a'], undefined],
  [['Uri', 'String?'], ['a', null], undefined],
  [['Uri', 'String?'], [], 'takes 1 to 2 arguments, got 0'],
  [['Uri', 'String?'], ['a', 5], 'needs string, got number as argument 2'],
  [['Uri'], [undefined], 'needs anything, got undefined as argument 1'],
])('checks a call with the types %j and the arguments %j: %s', (types, args, refusal) => {
  expect(getExpoCallError(types, args)).toBe(refusal);
});
