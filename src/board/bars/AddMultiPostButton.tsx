import { type ImagePickerAsset, launchImageLibraryAsync } from 'expo-image-picker';
import { type ComponentProps, useState } from 'react';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { createPicturePost } from '@/api/posts/picturePosts';
import { uploadImage } from '@/attachments/uploadFile';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { NewPostButton } from '@/surface/chrome/NewPostButton';
import { AppLoadingIndicator } from '@/ui/loading/AppLoadingIndicator';
import { getColor } from '@/ui/theme/palette';

const maxImageSize = 250 * 1024 * 1024;

type AddMultiPostButtonProps = ComponentProps<typeof NewPostButton> & { corkelId: number };

/**
 * Starts a new post. A long press opens the photo library instead, and creates a separate post for each picked image.
 */
export function AddMultiPostButton({ corkelId, ...props }: AddMultiPostButtonProps) {
  const { iconColor, buttonContainerStyle } = props;
  const client = useApiClient();
  const { user } = useCurrentUser();
  const [isUploading, setIsUploading] = useState(false);

  async function addPicture(picture: ImagePickerAsset) {
    if (!user) throw new Error('user is not defined');
    const attachment = await uploadImage(picture, { maxFileSize: maxImageSize });
    await client.request(createPicturePost, { attachment, wallId: corkelId, authorId: user.id });
  }

  async function addPictures() {
    try {
      const { assets } = await launchImageLibraryAsync({ allowsMultipleSelection: true });
      if (!assets?.length) return;
      setIsUploading(true);
      await Promise.all(assets.map(addPicture));
    } catch (error) {
      console.warn('[AddMultiPostButton] error', error);
    } finally {
      setIsUploading(false);
    }
  }

  return (
    <NewPostButton
      {...props}
      Content={
        isUploading ? (
          <AppLoadingIndicator
            color={iconColor === 'black' ? 'light' : 'dark'}
            className="w-5 aspect-square"
          />
        ) : undefined
      }
      buttonContainerStyle={[
        { borderWidth: 2, borderColor: getColor('light-ui') },
        buttonContainerStyle,
      ]}
      onLongPress={addPictures}
    />
  );
}
