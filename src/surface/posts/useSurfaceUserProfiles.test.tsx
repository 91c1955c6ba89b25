import { act, waitFor } from '@testing-library/react-native';
import { renderHookForUser } from '@/api/renderHookForUser.testing';
import { aUserProfile } from '@/records/records.testing';
import { useSurfaceUserProfiles } from './useSurfaceUserProfiles';

it('returns the profiles that have arrived while another response is missing', async () => {
  let sendLateReply = (_: object) => {};
  const { result } = renderHookForUser(useSurfaceUserProfiles, {
    'GET /api/7/users/8': new Promise((resolve) => (sendLateReply = resolve)),
    'GET /api/7/users/9': { data: { attributes: aUserProfile({ id: 9 }) } },
  });
  act(() => void result.current.fetchUserProfiles([8, 9]));
  await waitFor(() => expect([...result.current.userProfiles.keys()]).toEqual([9]));

  sendLateReply({ data: { attributes: aUserProfile({ id: 8 }) } });
  await waitFor(() => expect([...result.current.userProfiles.keys()]).toEqual([9, 8]));
});
