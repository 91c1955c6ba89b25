import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { accepted } from '../replies/accepted';

export const createPicturePost = createRestRequestData<{
  attachment: string;
  wallId: number;
  authorId: number;
}>({
  method: 'post',
  path: 'api/5/wishes',
  body: ({ attachment, wallId, authorId }) => ({
    wall_id: wallId,
    published: true,
    attachment,
    subject: '',
    author_id: authorId,
  }),
  processResponse: (response) => accepted(response.json()),
});
