import { staticHost } from '../configuration';
import { html, page } from '../html';
import { editorStyles, getPageScript } from '../pageAssets';
import type { Router } from '../router';

/** Serves the web page that the app embeds for writing a post's text. */
export function editorPageRoutes(router: Router) {
  router.on(staticHost).get('/static/{version}/mobile_app/editor_v3', () =>
    page(
      { title: 'Post', look: editorStyles },
      html`<trix-toolbar id="keys" hidden>
          <button data-trix-attribute="bold" data-trix-key="b"></button>
          <button data-trix-attribute="italic" data-trix-key="i"></button>
        </trix-toolbar>
        <trix-editor toolbar="keys" inert></trix-editor>
        <script>
          ${getPageScript('editorPage/main')};
        </script>`,
    ),
  );
}
