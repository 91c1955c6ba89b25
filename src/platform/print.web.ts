import { openInBrowser } from './links.web';
import { reach } from './reach';

/** A browser prints pages alone, so the file gets one, out of sight. */
export async function printFile(address: string, _copy: string): Promise<void> {
  // Then whatever opens such files can also print them.
  if (!navigator.pdfViewerEnabled) return openInBrowser(address);

  // The last one may have been on its way to the printer until now.
  document.getElementById('printed-file')?.remove();
  const frame = document.createElement('iframe');
  frame.id = 'printed-file';
  frame.style.cssText = 'position: fixed; width: 0; height: 0; border: 0';
  frame.src = reach(address);
  const hasLoaded = new Promise((resolve) => (frame.onload = resolve));
  document.body.append(frame);
  await hasLoaded;
  frame.contentWindow!.print();
}
