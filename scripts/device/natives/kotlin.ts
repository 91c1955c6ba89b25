import type { ExpoDefinition, ExpoMembers, ExpoView } from './natives';

type Members = ExpoMembers & Partial<ExpoView>;

const noMembers = (): ExpoMembers => ({ functions: {}, properties: [] });

const string = /"(?:[^"\\\n]|\\.)*"/;
const entries =
  'Name|Function|AsyncFunction|StaticFunction|StaticAsyncFunction|Property|Constant|Constants|Events|Prop|PropGroup|Class|View';
const token = new RegExp(
  `${string.source}|[{}]|\\bConstants\\s*\\{|\\b(${entries})\\s*(?:<[^>(]*>)?\\(([^)]*)\\)?`,
  'g',
);

/** Reads from an Expo module's Kotlin source which functions, properties, classes and views JavaScript can use. */
export function readDefinition(source: string, className: string) {
  const text = withoutComments(source);
  const definition: ExpoDefinition = { ...noMembers(), classes: {}, views: [] };
  let name = className;

  // The module, and the class or view inside it that is currently being read.
  const scopes: { depth: number; members: Members }[] = [{ depth: 0, members: definition }];
  let depth = 0;
  let opened: Members | undefined;
  const start = text.indexOf('ModuleDefinition {') + 'ModuleDefinition'.length;

  for (const match of text.slice(start).matchAll(token)) {
    const [whole, entry, inBrackets = ''] = match;
    const { members } = scopes.at(-1)!;
    const after = start + match.index + whole.length;
    if (whole.endsWith('{')) {
      depth += 1;
      if (opened) scopes.push({ depth, members: opened });
      opened = undefined;
      if (whole !== '{') members.properties.push(...keysOfMap(text, after));
      continue;
    }
    if (whole === '}') {
      if (scopes.length > 1 && scopes.at(-1)!.depth === depth) scopes.pop();
      depth -= 1;
      if (depth === 0) break;
      continue;
    }

    const strings = [...inBrackets.matchAll(/"([^"]*)"/g)].map(([, inside]) => inside!);
    const [first = ''] = strings;
    const type = /(\w+)::class/.exec(inBrackets)?.[1];
    switch (entry) {
      case undefined: // a string
        break;
      case 'Name':
        if (members === definition) name = first || constant(text, inBrackets) || className;
        else members.name = first;
        break;
      case 'Property':
      case 'Constant':
        members.properties.push(first);
        break;
      case 'Constants':
        members.properties.push(...keysOfMap(text, after));
        break;
      case 'Events':
        members.events?.push(...strings);
        break;
      case 'Prop':
      case 'PropGroup':
        members.props?.push(...strings);
        break;
      case 'Class':
        opened = definition.classes[first || type!] = noMembers();
        break;
      case 'View': {
        const view: ExpoView = { ...noMembers(), name: type!, props: [], events: [] };
        definition.views.push(view);
        opened = view;
        break;
      }
      default: {
        const takes = parameters(text.slice(after));
        // The first parameter of a class's or view's function is the object itself, which JavaScript doesn't pass.
        const isOwn = members === definition || entry.startsWith('Static');
        members.functions[first] = {
          isAsync: entry.includes('Async'),
          takes: isOwn ? takes : takes?.slice(1),
        };
      }
    }
  }
  return { name, definition };
}

// Match strings as well so that a slash and an asterisk in a media type don't count as the start of a comment.
const withoutComments = (source: string) =>
  source.replace(new RegExp(`${string.source}|/\\*[\\s\\S]*?\\*/|//.*`, 'g'), (part) =>
    part.startsWith('"') ? part : '',
  );

const constant = (text: string, name: string) =>
  new RegExp(`val ${name.trim()}[^=]*= "(\\w+)"`).exec(text)?.[1];

/** Returns the keys of the map that begins at `start`, up to the next entry of the definition. */
function keysOfMap(text: string, start: number) {
  const next = text.slice(start).search(new RegExp(`\\b(${entries})\\s*(<[^>(]*>)?\\(`));
  const map = text.slice(start, next < 0 ? undefined : start + next);
  return [...map.matchAll(/"(\w+)" to /g)].map(([, key]) => key!);
}

/** Returns the types of a function's parameters, with a question mark after those that can be omitted. */
function parameters(code: string): string[] | undefined {
  const body = /^\)?\s*(?:Coroutine\s*)?\{/.exec(code);
  // The entry refers to a function that is defined elsewhere, so its parameters are unknown.
  if (!body) return undefined;
  const list = /^([\w\s:?<>,.*]*?)->/.exec(code.slice(body[0].length))?.[1] ?? '';
  const types = [''];
  let depth = 0;
  for (const letter of list) {
    if (letter === '<') depth += 1;
    if (letter === '>') depth -= 1;
    if (letter === ',' && depth === 0) types.push('');
    else types[types.length - 1] += letter;
  }
  return types
    .map((parameter) => parameter.split(':').slice(1).join(':').trim())
    .filter((type) => type && type !== 'Promise');
}
