import { updateUserInfo } from '@/api/people/updateUserInfo';
import { accepted } from '@/api/replies/accepted';
import { useApiClient } from '@/core/rest/ApiClientProvider';

/** Gives the user another picture. The page that asked shows which one it is now, so a failure is only logged. */
export function useUpdateUserInfo() {
  const client = useApiClient();
  return async (avatar: string): Promise<void> => {
    try {
      await accepted(client.request(updateUserInfo, { avatar }), (reply) =>
        'status' in reply ? reply.detail : undefined,
      );
    } catch (error) {
      console.error('[BlankScreen] the picture was not taken over:', error);
    }
  };
}
