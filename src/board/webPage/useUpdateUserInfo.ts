import { useQueryClient } from '@tanstack/react-query';
import { updateUserInfo } from '@/api/people/updateUserInfo';
import { rejectIfRefused } from '@/api/replies/rejectIfRefused';
import { QueryKey } from '@/core/QueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';

/**
 * Returns a function that changes the user's avatar. It only logs failures, because users notice them anyway: the page
 * still shows the old avatar.
 */
export function useUpdateUserInfo() {
  const client = useApiClient();
  const queryClient = useQueryClient();
  return async (avatar: string): Promise<void> => {
    try {
      await rejectIfRefused(client.request(updateUserInfo, { avatar }), (reply) =>
        'status' in reply ? reply.detail : undefined,
      );
    } catch (error) {
      console.error('[BlankScreen] Failed to change the avatar:', error);
    }
    // The user may have left the page during the upload, and the screen below it then still shows the old avatar.
    void queryClient.invalidateQueries({ queryKey: [QueryKey.fetchUserDetails] });
  };
}
