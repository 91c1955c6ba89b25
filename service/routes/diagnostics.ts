import { html, page } from '../html';
import type { Router, ServiceRequest } from '../router';

/**
 * Returns a page with the received headers, for checking what a device sends. Hides the access token, because users may
 * read the list out to support.
 */
const headersPage = (title: string, { headers }: ServiceRequest) =>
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
  router.get('/mobile-app/diagnostics', (request) => headersPage('This device', request));
  router.get('/diagnostics', (request) => headersPage('The service', request));
}
