import { reach } from './reach';

/** The browser prints pages alone, so the file gets one, out of sight. */
export const printFile = (address: string): Promise<void> =>
  new Promise((resolve) => {
    const frame = document.createElement('iframe');
    frame.style.cssText = 'position: fixed; width: 0; height: 0; border: 0';
    frame.onload = () => {
      frame.contentWindow!.print();
      resolve();
    };
    frame.src = reach(address);
    // The last one may still be on its way to the printer.
    document.querySelector('iframe[data-print]')?.remove();
    frame.dataset.print = '';
    document.body.append(frame);
  });
