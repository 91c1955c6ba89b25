import { html, page } from '../html';
import type { Router, ServiceRequest } from '../router';

/** Which headers have arrived, for whoever wonders what a device sends. Nobody has to read a secret aloud. */
const headerList = (title: string, { headers }: ServiceRequest) =>
  page(
    { title },
    html`<main>
      <h1>${title}</h1>
      ${Object.entries(headers).map(
        ([name, value]) =>
          html`<p style="overflow-wrap: anywhere">
            <strong>${name}</strong><br />${name === 'authorization' ? 'Bearer •••' : value}
          </p>`,
      )}
    </main>`,
  );

export function diagnosticsRoutes(router: Router) {
  router.get('/mobile-app/diagnostics', (request) => headerList('This device', request));
  router.get('/diagnostics', (request) => headerList('The service', request));
}
