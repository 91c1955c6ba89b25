/*
 * Shows the image components with two pictures from the static host, and builds the sources for
 * those pictures, which other gallery sections import as well. The avatars are mapped over lists
 * of sizes, followed by one without a picture and a few that are marked as not being users.
 */
import { configuration } from '@/platform/configuration';
import { Avatar } from '../images/Avatar';
import { EmojiImage } from '../images/EmojiImage';
import { ProcessedExpoImage } from '../images/ProcessedExpoImage';
import { ProcessedImage } from '../images/ProcessedImage';
import { Section } from './Section';

/**
 * Runs while the module loads, so the host must be configured by then. The slash is added here, so
 * a path starts without one.
 */
const file = (path: string) => ({ uri: `https://${configuration.staticHost}/${path}` });
export const boardPicture = file('boards/101.png');
export const userPicture = file('avatars/1.png');

export const ImageSections = () => (
  <>
    <Section title="ProcessedExpoImage, ProcessedImage, EmojiImage">
      <ProcessedExpoImage source={boardPicture} style={{ width: 120, height: 80 }} />
      <ProcessedExpoImage
        source={boardPicture}
        style={{ width: 120, height: 80 }}
        processOptions={{ preset: 'background', effect: 'blur:10' }}
      />
      <ProcessedImage source={boardPicture} style={{ width: 80, height: 80 }} />
      <EmojiImage emoji="🎨" />
      <EmojiImage emoji="👋" style={{ width: 32 }} />
    </Section>
    <Section title="Avatar">
      {(['xs', 'sm', 'md', 'lg', 'xl'] as const).map((size) => (
        <Avatar key={size} size={size} avatarUrl={userPicture.uri} />
      ))}
      <Avatar size="lg" />
      {(['xs', 'md', 'lg'] as const).map((size) => (
        <Avatar key={size} size={size} avatarUrl={boardPicture.uri} isUser={false} />
      ))}
    </Section>
  </>
);
