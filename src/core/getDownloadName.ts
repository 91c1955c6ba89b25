import { parse } from 'content-disposition';
import mime from 'mime';
import { safeDecodeUrl } from './safeDecodeUrl';

/** For these types, the `mime` library lists an uncommon extension first. */
const preferredExtensions: Record<string, string> = {
  'audio/aac': 'aac',
  'audio/mpeg': 'mp3',
  'audio/ogg': 'ogg',
  'video/quicktime': 'mov',
};

/** Returns the file extensions for a content type, the most common one first. */
function getFileExtensions(contentType?: string | null): string[] {
  const type = contentType?.split(';')[0]!.trim().toLowerCase() ?? '';
  // Servers use this type for any kind of file, so it says nothing about the extension.
  if (type === 'application/octet-stream') return [];
  const listed = mime.getAllExtensions(type) ?? [];
  return [...(preferredExtensions[type] ? [preferredExtensions[type]] : []), ...listed];
}

/** The `Content-Disposition` and `Content-Type` headers. */
type FileHeaders = { disposition?: string | null; type?: string | null };

/**
 * Returns the name under which to save a downloaded file. The name in the headers takes precedence over the one in the
 * URL.
 */
export function getDownloadName(address: string, { disposition, type }: FileHeaders) {
  const headerName = getHeaderFileName(disposition);
  const [headerStem, headerExtension] = splitName(headerName);
  const [urlStem, urlExtension] = splitName(lastSegment(pathOf(address)));
  const stem = lastSegment(safeDecodeUrl(urlStem)).replace(/\.+$/, '');

  const typeExtensions = getFileExtensions(type);
  const extensions = [headerExtension, urlExtension];
  const appendExt =
    extensions.find((extension) => typeExtensions.includes(extension)) ??
    // Prefer the extension in the name, which can be more precise than the type: many services send CSV files as plain
    // text.
    (mime.getType(headerExtension) ? headerExtension : typeExtensions[0]) ??
    extensions.find((extension) => /^[a-z\d]+$/.test(extension));
  const name = toSafeName(
    (headerExtension === appendExt ? headerStem : headerName) || stem || `corkel_${timestamp()}`,
  );
  return { name: appendExt ? `${name}.${appendExt}` : name, appendExt };
}

/** In bytes. Android allows 255, including the extension. */
const maxNameLength = 200;

/** Shortens long names, and replaces characters that cause errors in Android's file functions. */
function toSafeName(name: string): string {
  const encoder = new TextEncoder();
  let length = 0;
  const fits = (character: string) => (length += encoder.encode(character).length) <= maxNameLength;
  return [...name.replace(/[#[\]|]/g, '_')].filter(fits).join('');
}

/** Splits "photo.JPG" into "photo" and "jpg". */
function splitName(name: string): [stem: string, extension: string] {
  const [, stem = name, extension = ''] = /^(.*)\.([^.]+)$/.exec(name) ?? [];
  return [stem, extension.toLowerCase()];
}

function pathOf(address: string): string {
  try {
    return new URL(address).pathname;
  } catch {
    return address.split('?')[0]!;
  }
}

const lastSegment = (path: string) => path.split(/[/\\]/).at(-1)!;

/**
 * Returns the file name from the `Content-Disposition` header. Removes folders, because the server must not choose
 * where the file is saved.
 */
function getHeaderFileName(disposition?: string | null): string {
  const fileName = parse(disposition ?? '').parameters.filename ?? '';
  const name = lastSegment(fileName);
  return name === '.' || name === '..' ? '' : name;
}

const timestamp = () => new Date().toISOString().slice(0, 19).replace(/\D/g, '');
