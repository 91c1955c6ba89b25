import { getAttachmentLabel } from './getAttachmentLabel';
import { classifyAttachmentContent, inferAttachmentCaption } from './attachmentContent';
import { getDisplayAttributes } from './displayAttributes';
import { aFile, aLink } from './links.testing';
import { Link } from './Link';

const song = { title: 'Waves', provider_name: 'Spotify' };

it.each([
  [
    aLink({
      content_category: 'video',
      provider_name: 'YouTube',
      metadata: { duration: 3605 },
      title: 'Lava',
    }),
    'YouTube · 1:00:05',
    'Lava',
  ],
  [aFile('video', 'mp4', { title: 'lava.mp4' }), 'Video', 'lava'],
  [aFile('audio', 'mp3', { ...song, metadata: { artist: 'Ann' } }), 'Spotify', 'Waves – Ann'],
  [aFile('photo', 'jpg', { title: 'Crater' }), '', ''],
  [aFile('photo', 'jpg', { provider_name: 'Instagram' }), 'Instagram', ''],
  [aLink({ url: 'https://www.museum.test/lava' }), 'museum.test', 'Volcanoes'],
  [
    aLink({ content_subcategory: 'corkel', authors: [{ name: 'Ada' }] }),
    'Corkel · Ada',
    'Volcanoes',
  ],
  [aFile('file', 'zip', { size: 2_100_000 }), 'ZIP · 2 MB', 'Volcanoes'],
  [aFile('document', 'pptx', { content_subcategory: 'presentation' }), 'PPTX', 'Volcanoes'],
])("returns an attachment's tag and caption (%#)", async (link, tag, caption) => {
  const options = { url: expect.getState().currentTestName };
  const attributes = await getDisplayAttributes(Link.parse(link), options);
  const content = classifyAttachmentContent(attributes);
  expect(getAttachmentLabel(content, attributes, (text) => text)).toBe(tag);
  expect(inferAttachmentCaption(attributes)).toBe(caption);
});
