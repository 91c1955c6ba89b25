import type { StyleProp, ViewStyle } from 'react-native';
import anonymousPicture from '../../../assets/images/anonymous.png';
import { View } from '../primitives';
import { ProcessedExpoImage } from './ProcessedExpoImage';

const sizes = {
  xs: ['w-5', 'rounded-lg'],
  sm: ['w-10', 'rounded-2xl'],
  md: ['w-12', 'rounded-2xl'],
  lg: ['w-16', 'rounded-3xl'],
  xl: ['w-24', 'rounded-3xl'],
} as const;

export const avatarSource = (url?: string | null) => (url ? { uri: url } : anonymousPicture);

type AvatarProps = {
  avatarUrl?: string | null;
  /** Users have round avatars. Libraries have square ones with rounded corners. */
  isUser?: boolean;
  size: keyof typeof sizes;
  style?: StyleProp<ViewStyle>;
};

export function Avatar({ avatarUrl, isUser = true, size, style }: AvatarProps) {
  const [width, corners] = sizes[size];
  return (
    <View style={style}>
      <ProcessedExpoImage
        testID="profile-avatar"
        source={avatarSource(avatarUrl)}
        processOptions={{ preset: 'avatar' }}
        className={[
          'aspect-square bg-gray-100 dark:bg-gray-700',
          width,
          isUser ? 'rounded-full' : corners,
        ]}
      />
    </View>
  );
}
