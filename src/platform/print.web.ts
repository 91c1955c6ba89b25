import { openInBrowser } from './links.web';
import { getReachableUrl } from './getReachableUrl';

/** Prints a file by loading it in a hidden iframe, because browsers can only print pages. */
export async function printFile(address: string, _copy: string): Promise<void> {
  // A browser without a PDF viewer opens the file in another app, which can also print it.
  if (!navigator.pdfViewerEnabled) return openInBrowser(address);

  // Remove the previous file only when the next one is printed. Removing it earlier could have interrupted the
  // printing.
  document.getElementById('printed-file')?.remove();
  const frame = document.createElement('iframe');
  frame.id = 'printed-file';
  frame.style.cssText = 'position: fixed; width: 0; height: 0; border: 0';
  frame.src = getReachableUrl(address);
  const loaded = new Promise((resolve) => (frame.onload = resolve));
  document.body.append(frame);
  await loaded;
  frame.contentWindow!.print();
}
