import { act, waitFor } from '@testing-library/react-native';
import { renderHookForUser } from '@/api/renderHookForUser.testing';
import { useSurfaceUserProfiles } from './useSurfaceUserProfiles';

it('returns the profiles that have arrived while another response is missing', async () => {
  const birch = {
    id: 9,
    avatar: 'https://corkel.test/birch.png',
    username: 'birch',
    name: 'Bo Birch',
    short_name: 'Bo',
    display_name: 'Bo Birch',
    role: null,
    registered: true,
    profile_url: null,
  };
  let sendLateReply = (_: object) => {};
  const { result } = renderHookForUser(useSurfaceUserProfiles, {
    'GET /api/7/users/8': new Promise((resolve) => (sendLateReply = resolve)),
    'GET /api/7/users/9': { data: { attributes: birch } },
  });
  act(() => void result.current.fetchUserProfiles([8, 9]));
  await waitFor(() => expect([...result.current.userProfiles.keys()]).toEqual([9]));

  sendLateReply({ data: { attributes: { ...birch, id: 8 } } });
  await waitFor(() => expect([...result.current.userProfiles.keys()]).toEqual([9, 8]));
});
