import type { Browser } from '@playwright/test';
import { phoneViewport } from './phonePage';

/**
 * Opens a phone-sized tab in a fresh profile, without Playwright's instrumentation. Playwright makes the browser record
 * which code sends each request, and that alone delays a page's first request by up to 70 ms.
 */
export async function openTab(browser: Browser) {
  const session = await browser.newBrowserCDPSession();
  const { browserContextId } = await session.send('Target.createBrowserContext');
  const target = { url: 'about:blank', browserContextId, ...phoneViewport };
  const { targetId } = await session.send('Target.createTarget', target);
  const { sessionId } = await session.send('Target.attachToTarget', { targetId });

  const callbacks = new Map<number, (reply: any) => void>();
  session.on('Target.receivedMessageFromTarget', ({ message }) => {
    const { id, result } = JSON.parse(message);
    callbacks.get(id)?.(result);
  });

  function send(method: string, params: object = {}): Promise<any> {
    const id = callbacks.size + 1;
    const reply = new Promise((resolve) => callbacks.set(id, resolve));
    const message = JSON.stringify({ id, method, params });
    return Promise.all([
      reply,
      session.send('Target.sendMessageToTarget', { message, sessionId }),
    ]).then(([result]) => result);
  }

  return {
    send,
    /** Opens a page, and runs the script there before the page's own scripts. */
    async open(url: string, script = '') {
      await send('Page.enable');
      await send('Page.addScriptToEvaluateOnNewDocument', { source: script });
      await send('Page.navigate', { url });
    },
    /** Evaluates an expression in the page. If its value is a promise, returns the result. */
    async evaluate(expression: string): Promise<any> {
      const options = { expression, awaitPromise: true, returnByValue: true };
      const { result } = await send('Runtime.evaluate', options);
      return result?.value;
    },
    async close() {
      await session.send('Target.disposeBrowserContext', { browserContextId });
      await session.detach();
    },
  };
}
