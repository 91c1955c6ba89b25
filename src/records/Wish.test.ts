import { aWish } from './records.testing';
import { toCamelCaseKeys } from './keyCase';
import { Wish } from './Wish';

const content = { id: 1, subject: null, body: null, is_processed: true, version: null };

it("converts a post's keys to the names used in the app", () => {
  const { published, ...fields } = aWish({ attachment: 'https://static.corkel.test/heron.jpg' });

  expect(Wish.parse({ ...fields, published, next_years_field: 1 })).toEqual({
    ...toCamelCaseKeys(fields),
    isPublished: published,
  });
});

it('reads an empty body or attachment as null', () => {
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
])('reads the location %j as %j', (received, expected) => {
  expect(Wish.parse({ ...aWish(), location_point: received }).locationPoint).toEqual(expected);
});

it.each([
  [
    'an attachment',
    { url: 'https://corkel.test/a.pdf', pages: 3 },
    { url: 'https://corkel.test/a.pdf' },
  ],
  ['an email address', { url: 'mailto:ada@corkel.test' }, { url: 'mailto:ada@corkel.test' }],
  ['a phone number', { url: 'tel:+4315550100' }, { url: 'tel:+4315550100' }],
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
])('reads the attachment props of %s', (_, received, expected) => {
  const wish = { ...aWish(), wish_content: { ...content, attachment_props: received } };

  expect(Wish.parse(wish).wishContent?.attachmentProps).toEqual(expected);
});

it('keeps a post with an unknown colour', () => {
  expect(Wish.parse({ ...aWish(), color: 'mauve' }).color).toBe('unknown');
});

it.each([{ body: null }, { updated_at: '2026-03-05T10:11:12+02:00' }, { permalink: 'wish/101' }])(
  'rejects a post with %j',
  (fields) => {
    expect(Wish.safeParse({ ...aWish(), ...fields }).success).toBe(false);
  },
);
