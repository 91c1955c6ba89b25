import { isOwnHost } from '../configuration';
import type { Control } from '../control';
import type { Data } from '../data/data';
import { cardPage, html, page } from '../html';
import { drawPostImage } from '../pictures/drawings';
import { jpegReply } from '../pictures/render';
import { jsonReply } from '../replies';
import type { Router, ServiceRequest } from '../router';
import { boardPage } from './boardPage';
import { visitorPage } from './visitorPages';

type Text = { path: string; title: string; text: string[] };

const help = [
  'Tap the plus button to write on a board. You can add a picture, a link or a drawing to each post.',
  'To invite somebody, open a board, choose Share, and send the link or show the code.',
  'Boards that you no longer need go to the archive. Nothing there is lost.',
];

const texts: Text[] = [
  { path: '/l/*', title: 'Help', text: help },
  {
    path: '/about/accessibility',
    title: 'Accessibility',
    text: [
      'Corkel works with screen readers, with a keyboard alone and with large text.',
      'If something stands in your way, write to support and we will look into it.',
    ],
  },
  {
    path: '/about/content',
    title: 'Content policy',
    text: ['Post only what is yours or what you may share. What breaks this rule is taken down.'],
  },
  {
    path: '/terms',
    title: 'Terms of service',
    text: ['What you post stays yours. Please post only what you may share.'],
  },
  {
    path: '/privacy',
    title: 'Privacy',
    text: ['Boards are seen by the people you choose. We sell no data and show no advertising.'],
  },
  {
    path: '/contact-us/sent',
    title: 'Thank you',
    text: ['Your message has arrived. We answer within two days.'],
  },
];

const textPage = ({ title, text }: Omit<Text, 'path'>) =>
  page(
    { title },
    html`<main>
      <h1>${title}</h1>
      ${text.map((paragraph) => html`<p>${paragraph}</p>`)}
    </main>`,
  );

const acceptsHtml = ({ headers }: ServiceRequest) => !!headers.accept?.includes('text/html');

/**
 * Handles URLs without a route: the pages of boards and users, made-up pages and images on third-party hosts, and "not
 * found" replies.
 */
function handleOtherUrl(data: Data, control: Control, request: ServiceRequest) {
  const { host, path } = request;
  const board = acceptsHtml(request) && boardPage(data, control, request);
  if (board) return board;
  if (isOwnHost(host)) {
    if (!acceptsHtml(request)) return jsonReply(404, { error: 'Not found' });
    return (
      visitorPage(data, request) ??
      cardPage({ title: 'Not found', status: 404 }, html`<h1>This page does not exist</h1>`)
    );
  }
  if (/\.(jpe?g|png|webp)$/i.test(path)) return jpegReply(drawPostImage(path));
  return cardPage(
    { title: host },
    html`<h1>${host}</h1>
      <p class="soft">${path}</p>`,
  );
}

export function pageRoutes(router: Router, data: Data, control: Control) {
  for (const { path, ...text } of texts) router.get(path, () => textPage(text));
  // Push notifications contain this URL. The app requests it when the user taps the notification.
  router.post('/notifications/*/opened', () => ({}));
  router.get('/**', (request) => handleOtherUrl(data, control, request));
}
