import { parse } from 'content-disposition';
import mime from 'mime';

/** Of these the published list begins with an ending that nobody uses. */
const usualEndings: Record<string, string> = {
  'audio/aac': 'aac',
  'audio/mpeg': 'mp3',
  'audio/ogg': 'ogg',
  'video/quicktime': 'mov',
};

/** The usual ending first. A type that is not listed keeps the ending of the address. */
function endingsOf(contentType?: string | null): string[] {
  const type = contentType?.split(';')[0]!.trim().toLowerCase() ?? '';
  // Any file at all.
  if (type === 'application/octet-stream') return [];
  const listed = mime.getAllExtensions(type) ?? [];
  return [...(usualEndings[type] ? [usualEndings[type]] : []), ...listed];
}

/** What the service says of a file before it is fetched. */
type FileHeaders = { disposition?: string | null; type?: string | null };

/** The name under which a file of the web is kept, and the ending that was added to it. */
export function downloadName(address: string, { disposition, type }: FileHeaders) {
  const segment = lastSegment(pathOf(address));
  const [, stem = segment, urlEnding = ''] = /^(.*)\.([^.]+)$/.exec(segment) ?? [];
  const name = offeredName(disposition) || stem.replace(/\.$/, '') || `corkel_${timestamp()}`;

  const known = endingsOf(type);
  const ending = urlEnding.toLowerCase();
  const appendExt = known.includes(ending)
    ? ending
    : (known[0] ?? (/^[a-z\d]+$/.test(ending) ? ending : undefined));
  return { name: appendExt ? `${name}.${appendExt}` : name, appendExt };
}

function pathOf(address: string): string {
  try {
    return new URL(address).pathname;
  } catch {
    return address.split('?')[0]!;
  }
}

const lastSegment = (path: string) => path.split(/[/\\]/).at(-1)!;

/** Only its last piece: whoever offers a name does not choose the folder. */
function offeredName(disposition?: string | null): string {
  const offered = parse(disposition ?? '').parameters.filename ?? '';
  const name = lastSegment(offered);
  return name === '.' || name === '..' ? '' : name;
}

const timestamp = () => new Date().toISOString().slice(0, 19).replace(/\D/g, '');
