import { editWallMessage, wallFollowMessage, wallFollowsCountMessage } from '../realtime/messages';
import type { UseMessageListener } from '../realtime/useSurfaceRealtime';
import type { UpdateSurfaceState } from './useSurfaceState';

type ObserverOptions = {
  useWallRealtimeMessageListener: UseMessageListener;
  updateSurfaceState: UpdateSurfaceState;
};

/** Updates the board and its number of followers when a realtime message reports a change. */
export function useSurfaceStateObservers(props: ObserverOptions) {
  const { useWallRealtimeMessageListener, updateSurfaceState } = props;

  useWallRealtimeMessageListener(editWallMessage, (changed) =>
    updateSurfaceState(({ wall }) => (wall ? { wall: { ...wall, ...changed } } : {})),
  );

  useWallRealtimeMessageListener(wallFollowsCountMessage, ({ follows }) =>
    updateSurfaceState(({ wallFollows }) => {
      if (!wallFollows) return {};
      const wallFollowsCount = wallFollows.wallFollowsCount + (follows ? 1 : -1);
      return { wallFollows: { ...wallFollows, wallFollowsCount } };
    }),
  );

  useWallRealtimeMessageListener(wallFollowMessage, ({ wallFollowId, follows }) =>
    updateSurfaceState(({ wallFollows }) => {
      // The ID is null until the user follows the board for the first time.
      const currentId = wallFollows?.wallFollowId ?? wallFollowId;
      if (!wallFollows || wallFollowId !== currentId) return {};
      return { wallFollows: { ...wallFollows, wallFollowId, currentUserFollowsWall: follows } };
    }),
  );
}
