/** The usual ending first. A type that is not listed keeps the ending of the address. */
const endings: Record<string, string[]> = {
  'image/jpeg': ['jpg', 'jpeg'],
  'image/png': ['png'],
  'image/gif': ['gif'],
  'image/webp': ['webp'],
  'image/heic': ['heic'],
  'image/heif': ['heif'],
  'image/avif': ['avif'],
  'image/bmp': ['bmp'],
  'image/tiff': ['tiff', 'tif'],
  'image/svg+xml': ['svg'],
  'video/mp4': ['mp4', 'm4v'],
  'video/quicktime': ['mov'],
  'video/webm': ['webm'],
  'video/3gpp': ['3gp'],
  'audio/mpeg': ['mp3'],
  'audio/mp4': ['m4a', 'mp4'],
  'audio/aac': ['aac'],
  'audio/ogg': ['ogg', 'oga', 'opus'],
  'audio/wav': ['wav'],
  'audio/webm': ['weba'],
  'application/pdf': ['pdf'],
  'application/zip': ['zip'],
  'application/msword': ['doc'],
  'application/vnd.ms-excel': ['xls'],
  'application/vnd.ms-powerpoint': ['ppt'],
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document': ['docx'],
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet': ['xlsx'],
  'application/vnd.openxmlformats-officedocument.presentationml.presentation': ['pptx'],
  'application/vnd.oasis.opendocument.text': ['odt'],
  'application/vnd.oasis.opendocument.spreadsheet': ['ods'],
  'application/vnd.oasis.opendocument.presentation': ['odp'],
  'application/epub+zip': ['epub'],
  'application/rtf': ['rtf'],
  'text/plain': ['txt'],
  'text/csv': ['csv'],
};

/** What the service says of a file before it is fetched. */
type FileHeaders = { disposition?: string | null; type?: string | null };

/** The name under which a file of the web is kept, and the ending that was added to it. */
export function downloadName(address: string, { disposition, type }: FileHeaders) {
  const segment = lastSegment(pathOf(address));
  const [, stem = segment, urlEnding = ''] = /^(.*)\.([^.]+)$/.exec(segment) ?? [];
  const name = offeredName(disposition) || stem.replace(/\.$/, '') || `corkel_${timestamp()}`;

  const known = endings[type?.split(';')[0]!.trim().toLowerCase() ?? ''] ?? [];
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
  const part = disposition?.split(';').find((one) => one.includes('filename='));
  const offered =
    part
      ?.split('=')[1]!
      .trim()
      .replace(/^"(.*)"$/, '$1') ?? '';
  const name = lastSegment(offered);
  return name === '.' || name === '..' ? '' : name;
}

const timestamp = () => new Date().toISOString().slice(0, 19).replace(/\D/g, '');
