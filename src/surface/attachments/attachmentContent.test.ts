import { getAttachmentLabel } from './getAttachmentLabel';
import { classifyAttachmentContent, inferAttachmentCaption } from './attachmentContent';
import { getDisplayAttributes } from './displayAttributes';
import { aFile, aLink } from './links.testing';
import { Link } from './Link';

const generatedFilmNames = [
  'bda9a7ed-42fc-4053-a8a8-4c8765220151.mp4',
  '1000012345.mp4',
  'VID_20261230_101112.mp4',
  'VID20261230101112.mp4',
  'VID-20261230-WA0003.mp4',
];

const song = { title: 'Waves', provider_name: 'Spotify' };

it.each([
  [
    'a YouTube video',
    aLink({
      content_category: 'video',
      provider_name: 'YouTube',
      metadata: { duration: 3605 },
      title: 'Lava',
    }),
    'YouTube · 1:00:05',
    'Lava',
  ],
  ['a video file', aFile('video', 'mp4', { title: 'lava.mp4' }), 'Video', 'lava'],
  ...generatedFilmNames.map((title) => [
    `a film called ${title}`,
    aFile('video', 'mp4', { title }),
    'Video',
    '',
  ]),
  [
    'a new recording',
    aFile('audio', 'm4a', { title: 'recording-bda9a7ed-42fc-4053-a8a8-4c8765220151.m4a' }),
    'Audio',
    '',
  ],
  [
    'a song',
    aFile('audio', 'mp3', { ...song, metadata: { artist: 'Ann' } }),
    'Spotify',
    'Waves – Ann',
  ],
  ['a photo', aFile('photo', 'jpg', { title: 'Crater' }), '', ''],
  [
    'a photo from Instagram',
    aFile('photo', 'jpg', { provider_name: 'Instagram' }),
    'Instagram',
    '',
  ],
  ['a web page', aLink({ url: 'https://www.museum.test/lava' }), 'museum.test', 'Volcanoes'],
  [
    'a board',
    aLink({ content_subcategory: 'corkel', authors: [{ name: 'Ada' }] }),
    'Corkel · Ada',
    'Volcanoes',
  ],
  [
    'homework named after a student number',
    aFile('document', 'pdf', { title: '20261230.pdf' }),
    'PDF',
    '20261230',
  ],
  ['a ZIP file', aFile('file', 'zip', { size: 2_100_000 }), 'ZIP · 2 MB', 'Volcanoes'],
  [
    'a presentation',
    aFile('document', 'pptx', { content_subcategory: 'presentation' }),
    'PPTX',
    'Volcanoes',
  ],
])('returns the label and caption of %s', async (_, link, label, caption) => {
  const options = { url: expect.getState().currentTestName };
  const attributes = await getDisplayAttributes(Link.parse(link), options);
  const content = classifyAttachmentContent(attributes);
  expect(getAttachmentLabel(content, attributes, (text) => text)).toBe(label);
  expect(inferAttachmentCaption(attributes)).toBe(caption);
});
