import { fireEvent, render, screen } from '@testing-library/react-native';
import { ExpoImage } from '@/platform/ExpoImage';
import { classifyAttachmentContent } from './attachmentContent';
import { AttachmentPicture } from './AttachmentPicture';
import { getDisplayAttributes } from './displayAttributes';
import { Link } from './Link';
import { aFile, aPreview } from './links.testing';

it("shows the top of a PDF's first page", async () => {
  const link = Link.parse(aFile('document', 'pdf', { preview_image: aPreview() }));
  const attributes = await getDisplayAttributes(link);
  const content = classifyAttachmentContent(attributes);
  render(<AttachmentPicture attributes={attributes} content={content} className="" />);

  const layout = { width: 300, height: 150 };
  fireEvent(screen.UNSAFE_getByType(ExpoImage), 'layout', { nativeEvent: { layout } });
  const { uri } = screen.UNSAFE_getByType(ExpoImage).props.source as { uri: string };
  expect(uri).toMatch(/c_lfill,.*g_north,h_150,w_300/);
});
