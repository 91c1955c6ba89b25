import { staticHost } from '../configuration';
import { html, page } from '../html';
import { editorLook, programOf } from '../page_program';
import type { Router } from '../router';

/** The page on which the app has the text of a post written. */
export function editorPageRoutes(router: Router) {
  router.on(staticHost).get('/static/{version}/mobile_app/editor_v3', () =>
    page(
      { title: 'Post', look: editorLook },
      html`<trix-toolbar id="keys" hidden>
          <button data-trix-attribute="bold" data-trix-key="b"></button>
          <button data-trix-attribute="italic" data-trix-key="i"></button>
        </trix-toolbar>
        <trix-editor toolbar="keys" inert></trix-editor>
        <script>
          ${programOf('editor_page/main')};
        </script>`,
    ),
  );
}
