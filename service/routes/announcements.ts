/*
 * Serves a news feed and its unread count on a host of its own. The count's reply contains the
 * feed's address with the reader's ID, and opening that address stores the ID in
 * `data.announcementReaders`, which brings the reader's next count to 0. The feed is a single page
 * whose script filters the articles in the browser.
 */
import { throughGateway } from '../gatewayUrls';
import { announcementHost, announcementKey } from '../configuration';
import type { Data } from '../data/data';
import { html, page } from '../html';
import { jsonReply } from '../replies';
import type { Router } from '../router';

type Announcement = {
  title: string;
  date: string;
  text: string;
  /**
   * `feedPage` reads the two by position: the text first, then the address.
   */
  link?: [text: string, url: string];
};

/**
 * The page shows the entries in this order and nothing sorts them by `date`, which is plain text.
 * New entries belong at the top. The length of the list is also the unread count, now 3.
 */
const announcements: Announcement[] = [
  {
    title: 'Sort a board by reactions',
    date: '2 June',
    text: 'The posts that your class likes best can now stand at the top.',
    link: ['Read how it works', 'https://blog.corkel-tools.test/sort-by-reactions'],
  },
  {
    title: 'A timeline that scrolls',
    date: '14 May',
    text: 'Put events in order, add a picture to each, and swipe through the centuries.',
    link: ['Watch the film', 'https://www.youtube.com/watch?v=timeline'],
  },
  {
    title: 'Voice notes',
    date: '28 April',
    text: 'Hold the microphone, speak, and let go. Good for young classes and for tired thumbs.',
  },
];

/**
 * The inner container is as high as the outer one and scrolls by itself, so the header stays in
 * place.
 */
const style = html`<style>
  body {
    padding: 0;
  }
  .header {
    padding: 16px;
    font-weight: 700;
    background: var(--accent);
    color: var(--on-accent);
  }
  .container {
    height: 60vh;
  }
  #newsContainerDiv {
    height: 60vh;
    overflow: auto;
    padding: 16px;
  }
  article {
    margin-bottom: 28px;
  }
  h2 {
    margin: 0 0 4px;
    font-size: 19px;
  }
</style>`;

// The app uses `BeamerEmbed` and `clearSearch` to open and close the search.
const script = html`<script>
  const search = document.getElementById('search');
  function filter() {
    for (const article of document.querySelectorAll('article')) {
      article.hidden = !article.textContent.toLowerCase().includes(search.value.toLowerCase());
    }
  }
  search.addEventListener('input', filter);
  window.BeamerEmbed = {
    showSearch() {
      search.hidden = false;
      search.focus();
    },
  };
  window.clearSearch = () => {
    search.value = '';
    search.hidden = true;
    filter();
  };
</script>`;

/**
 * The script must follow the search field and the articles, because it looks up `search` as soon
 * as it runs and would otherwise find null. It compares the whole text of an article, so a search
 * for "may" also finds dates.
 */
const feedPage = () =>
  page(
    { title: 'News', head: style },
    html`<div class="header">News</div>
      <div class="container">
        <div id="newsContainerDiv">
          <p><button onclick="BeamerEmbed.showSearch()">Search the news</button></p>
          <input id="search" type="search" aria-label="Search the news" hidden />
          ${announcements.map(
            ({ title, date, text, link }) =>
              html`<article>
                <h2>${title}</h2>
                <p class="soft">${date}</p>
                <p>${text}</p>
                ${link && html`<a href="${throughGateway(link[1])}">${link[0]}</a>`}
              </article>`,
          )}
        </div>
      </div>
      ${script}`,
  );

/** Simulates the external service that announces new features of the app. */
export function announcementRoutes(router: Router, data: Data) {
  const feed = router.on(announcementHost);

  feed.get('/v0/unread/count', ({ headers, query }) => {
    const reader = query.get('userId');
    // Node converts header names to lower case, so the key must be looked up that way. A request
    // without key and reader gets 401, because this check comes first.
    if (headers['beamer-api-key'] !== announcementKey)
      return jsonReply(401, { error: 'Unknown key' });
    if (!reader) return jsonReply(422, { error: 'Who reads?' });
    // The encoding keeps an ID that contains "&" in one piece. The feed route reads it back
    // decoded, so it stores the same text that `has` tests here.
    return {
      url: `https://${announcementHost}/feed?reader=${encodeURIComponent(reader)}`,
      count: data.announcementReaders.has(reader) ? 0 : announcements.length,
    };
  });

  feed.get('/feed', ({ query }) => {
    // Opening the feed marks all announcements as read at once. There is no record for single
    // articles.
    data.announcementReaders.add(query.get('reader') ?? '');
    return feedPage();
  });
}
