import { aWish } from './fixtures';
import { toCamelCaseKeys } from './keyCase';
import { Wish } from './Wish';

const content = { id: 1, subject: null, body: null, is_processed: true, version: null };

it('hands on every field of a post under its name in the app', () => {
  const { published, ...fields } = aWish({ attachment: 'https://static.corkel.test/heron.jpg' });

  expect(Wish.parse({ ...fields, published, next_years_field: 1 })).toEqual({
    ...toCamelCaseKeys(fields),
    isPublished: published,
  });
});

it('reads an empty body and an empty attachment as none', () => {
  expect(Wish.parse(aWish({ body: '', attachment: '' }))).toMatchObject({
    body: null,
    attachment: null,
  });
});

it.each([
  [{}, {}],
  [
    { latitude: 48.2, longitude: 16.4, accuracy: 5 },
    { latitude: 48.2, longitude: 16.4 },
  ],
])('reads the location %j as %j', (sent, read) => {
  expect(Wish.parse({ ...aWish(), location_point: sent }).locationPoint).toEqual(read);
});

it.each([
  [
    'an attachment',
    { url: 'https://corkel.test/a.pdf', pages: 3 },
    { url: 'https://corkel.test/a.pdf' },
  ],
  ['an e-mail address', { url: 'mailto:ada@corkel.test' }, { url: 'mailto:ada@corkel.test' }],
  ['a telephone number', { url: 'tel:+4315550100' }, { url: 'tel:+4315550100' }],
  [
    'a new poll',
    { type: 'poll', question: 'Which bird?', poll_choices: [{ choice_text: 'Heron' }] },
    { type: 'poll', question: 'Which bird?', pollChoices: [{ choiceText: 'Heron' }] },
  ],
  [
    'a poll with votes',
    {
      type: 'poll',
      question: 'Which bird?',
      poll_choices: [{ choice_text: 'Heron', poll_choice_id: 4, total_votes: 9, user_voted: true }],
    },
    {
      type: 'poll',
      question: 'Which bird?',
      pollChoices: [{ choiceText: 'Heron', pollChoiceId: 4, totalVotes: 9, userVoted: true }],
    },
  ],
])('loses nothing of %s', (_, sent, read) => {
  const wish = { ...aWish(), wish_content: { ...content, attachment_props: sent } };

  expect(Wish.parse(wish).wishContent?.attachmentProps).toEqual(read);
});

it('keeps a post whose colour it does not know', () => {
  expect(Wish.parse({ ...aWish(), color: 'mauve' }).color).toBe('unknown');
});

it.each([{ body: null }, { updated_at: '2026-03-05T10:11:12+02:00' }, { permalink: 'wish/101' }])(
  'refuses %j',
  (fields) => {
    expect(Wish.safeParse({ ...aWish(), ...fields }).success).toBe(false);
  },
);
