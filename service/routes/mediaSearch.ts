import { setTimeout } from 'node:timers/promises';
import { mediaHost, staticHost } from '../configuration';
import { invalid } from '../access';
import type { Router, ServiceRequest } from '../router';

/** The kinds of media that users can search for. `list` is the reply's field that contains the results. */
const kinds: Record<string, { list: string; provider: string; ending: string }> = {
  images: { list: 'images', provider: 'pictures.example.org', ending: '.jpg' },
  gif: { list: 'images', provider: 'moving-pictures.example.org', ending: '.jpg' },
  video: { list: 'videos', provider: 'films.example.org', ending: '.mp4' },
  audio: { list: 'audio', provider: 'sounds.example.org', ending: '.mp3' },
  web: { list: 'webpages', provider: 'encyclopedia.example.org', ending: '' },
};

const titles = ['', ' for beginners', ' in the morning', ' up close', ' at school', ' long ago'];
const pageCount = 2;

/** The service draws each image from its name, so a search result always has the same image. */
const getPictureUrl = (name: string) =>
  `https://${staticHost}/pictures/${encodeURIComponent(name)}.jpg`;

/** The durations of the results. One of the videos is a live stream, which has no duration. */
const durations = ['12:05', '3:41', null, '0:58', '1:02:30', '7:12'];

function search({ path, params, query }: ServiceRequest) {
  const kind = kinds[params.kind ?? ''];
  if (!kind) throw invalid('We cannot search for this.');
  const words = (query.get('q') ?? '').trim();
  const page = Number(query.get('page') ?? 1);
  const addressOf = (number: number) =>
    `https://${mediaHost}${path}?${new URLSearchParams({ q: words, page: String(number) })}`;

  // Tests can search for "broken" to get an error, or for "nothing" to get no results.
  if (/^broken/i.test(words)) throw invalid('The search is broken.');
  const isKnown = words !== '' && !/^(nothing|xyzzy)/i.test(words);
  const results = (isKnown ? titles : []).map((ending, index) => {
    const name = `${words}-${page}-${index + 1}`;
    const address = `https://${kind.provider}/${encodeURIComponent(name)}${kind.ending}`;
    return {
      title: words + ending + (page > 1 ? ` (${page})` : ''),
      url: kind.list === 'images' ? getPictureUrl(name) : address,
      source_url: address,
      provider_name: kind.provider,
      description: `Everything about ${words}${ending}.`,
      thumbnail_url: getPictureUrl(name),
      thumbnail_width: 300,
      thumbnail_height: 200,
      width: '1200',
      height: '800',
      ...(kind.list === 'videos' && { duration: durations[index] }),
      ...(kind.list === 'audio' && {
        duration: durations[index] ?? '2:30',
        artist: 'The Corkels',
        album: index % 2 ? undefined : 'Songs for school',
      }),
    };
  });
  return {
    data: { [kind.list]: results },
    links: {
      self: addressOf(page),
      prev: page > 1 ? addressOf(page - 1) : null,
      next: isKnown && page < pageCount ? addressOf(page + 1) : null,
    },
    meta: { count: results.length, query: words, total: isKnown ? titles.length * pageCount : 0 },
  };
}

export function mediaSearchRoutes(router: Router) {
  router.get('/tavermund/search/{kind}', search);

  router.on(mediaHost).get('/api/aiart', async ({ query }) => {
    const words = (query.get('q') ?? '').trim();
    // Tests can search for "slow" to delay the reply, because real image generation takes up to a minute.
    if (/^slow/i.test(words)) await setTimeout(10_000);
    const images = [1, 2, 3, 4].map((number) => ({ url: getPictureUrl(`${words} ${number}`) }));
    return { data: { images } };
  });
}
