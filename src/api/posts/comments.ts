import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { versionedPath } from '@/core/rest/VersionedPath';

export type WishComment = {
  id: number;
  wishId: number;
  body: string;
  htmlBody: string | null;
  createdAt: string;
  updatedAt: string;
  user: {
    avatar: string;
    username: string;
    name: string;
    id: number;
    shortName: string;
    role: string | null;
    displayName: string;
    registered: boolean;
  };
};

export const updateWishComment = createRestRequestData<
  { commentId: number; body: string },
  WishComment
>({
  method: 'patch',
  path: ({ commentId }) => versionedPath(`/comments/${commentId}`),
  body: ({ body }) => ({ body }),
});

/** The service expects no API version in this path, unlike in the path of `updateWishComment`. */
export const deleteWishComment = createRestRequestData<{ commentId: number }>({
  method: 'delete',
  path: ({ commentId }) => `/comments/${commentId}`,
});
