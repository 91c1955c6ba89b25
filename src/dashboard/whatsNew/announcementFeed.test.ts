import type { User } from '@/records/User';
import { BeamerFeed, getFeedUrl } from './announcementFeed';
import { isYouTubeLink } from './feedPage';

it.each([
  [{ name: null, lang: null, email: null }, { userId: 'production7' }],
  [
    { name: 'Ada Maria Lindqvist', lang: 'en', email: 'ada@corkel.test' },
    {
      firstName: 'Ada',
      lastName: 'Maria',
      language: 'en',
      userEmail: 'ada@corkel.test',
      userId: 'production7',
    },
  ],
  [
    { name: 'Ada  Lindqvist', lang: null, email: null },
    { firstName: 'Ada', userId: 'production7' },
  ],
])('sends only the details that are known about %j', (person, query) => {
  const { searchParams } = new URL(getFeedUrl({ id: 7, ...person } as User));
  expect(Object.fromEntries(searchParams)).toEqual(query);
});

it('accepts a feed without the number of unread announcements', () => {
  const url = 'https://news.test/ada';
  expect(BeamerFeed.parse({ url })).toEqual({ url, count: 0 });
});

it.each([
  ['https://www.youtube.com/watch?v=1', true],
  ['https://youtu.be/1', true],
  ['https://youtube.com.foreign.test/', false],
  ['https://foreign.test/?from=youtube.com', false],
  ['youtube', false],
])('checks whether %s is a YouTube link: %s', (url, isInside) => {
  expect(isYouTubeLink(url)).toBe(isInside);
});
