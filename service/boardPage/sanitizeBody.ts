/*
 * Rebuilds a post's markup from a short list of tags, dropping all attributes and then restoring
 * only links and image sources with accepted schemes. Parsing happens in a separate document, and
 * the result is serialized back into `Html`.
 */
import { throughGateway } from '../gatewayUrls';
import { Html } from '../html';

const allowedTags = new Set(
  'A B BLOCKQUOTE BR CODE DEL DIV EM H1 H2 I IMG LI MARK OL P PRE S SPAN STRONG U UL VAR'.split(
    ' ',
  ),
);

/** Makes a post's HTML safe to show: only plain formatting, images and links remain. */
export function sanitizeBody(markup: string): Html {
  const { body } = new DOMParser().parseFromString(markup, 'text/html');
  // `querySelectorAll` returns a fixed list, so children that move up when their parent is
  // unwrapped are still visited.
  for (const element of body.querySelectorAll('*')) {
    // These go with their content; unwrapping them like other unlisted tags would show their code
    // as text.
    if (['SCRIPT', 'STYLE'].includes(element.tagName)) {
      element.remove();
      continue;
    }
    const link = element.getAttribute('href');
    const picture = element.getAttribute('src');
    // Copies the live attribute list first, because removing entries while looping over it would
    // skip some. `href` and `src` were read above for the same reason: they are gone after this.
    for (const { name } of [...element.attributes]) element.removeAttribute(name);
    if (!allowedTags.has(element.tagName)) element.replaceWith(...element.childNodes);
    else if (link && /^(https?|mailto|tel):/i.test(link)) element.setAttribute('href', link);
    else if (picture && /^https:/i.test(picture)) {
      element.setAttribute('src', throughGateway(picture));
      element.setAttribute('alt', '');
    }
  }
  return new Html(body.innerHTML);
}
