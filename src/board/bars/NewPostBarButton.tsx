import type { ComponentProps } from 'react';
import { useHasCapability } from '@/api/capabilities/useUserCapabilities';
import { NewPostButton } from '@/surface/chrome/NewPostButton';
import { AddMultiPostButton } from './AddMultiPostButton';

type NewPostBarButtonProps = ComponentProps<typeof AddMultiPostButton>;

export const NewPostBarButton = ({ corkelId, ...props }: NewPostBarButtonProps) =>
  useHasCapability('multiImageUpload') ? (
    <AddMultiPostButton {...props} corkelId={corkelId} />
  ) : (
    <NewPostButton {...props} />
  );
