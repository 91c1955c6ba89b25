import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { rejectIfRefused } from '../replies/rejectIfRefused';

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
  processResponse: (response) => rejectIfRefused(response.json()),
});
