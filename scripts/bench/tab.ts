import type { Browser } from '@playwright/test';

export type Tab = Awaited<ReturnType<typeof openTab>>;

/**
 * A tab of a fresh profile that Playwright does not watch: it would have the browser note which code sends each
 * request, and that alone delays a page's first request by up to 70 ms.
 */
export async function openTab(browser: Browser, { width, height }: Record<string, number>) {
  const session = await browser.newBrowserCDPSession();
  const { browserContextId } = await session.send('Target.createBrowserContext');
  const target = { url: 'about:blank', browserContextId, width, height };
  const { targetId } = await session.send('Target.createTarget', target);
  const { sessionId } = await session.send('Target.attachToTarget', { targetId });

  const answers = new Map<number, (answer: any) => void>();
  session.on('Target.receivedMessageFromTarget', ({ message }) => {
    const { id, result } = JSON.parse(message);
    answers.get(id)?.(result);
  });

  function send(method: string, params: object = {}): Promise<any> {
    const id = answers.size + 1;
    const answer = new Promise((resolve) => answers.set(id, resolve));
    const message = JSON.stringify({ id, method, params });
    return Promise.all([
      answer,
      session.send('Target.sendMessageToTarget', { message, sessionId }),
    ]).then(([result]) => result);
  }

  return {
    send,
    /** Goes to a page. The script runs there before the page's own. */
    async open(url: string, script = '') {
      await send('Page.enable');
      await send('Page.addScriptToEvaluateOnNewDocument', { source: script });
      await send('Page.navigate', { url });
    },
    /** The value of an expression, or of the promise that it gives. */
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
