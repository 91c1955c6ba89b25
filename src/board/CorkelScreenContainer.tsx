import { useEffect, useMemo, useReducer, useState } from 'react';
import { useUserCapabilities } from '@/api/capabilities/useUserCapabilities';
import { AppVersion } from '@/core/AppVersion';
import type { ScreenProps } from '@/core/navigation/routes';
import type { BoardRecord } from '@/core/store/appState';
import type { StoreProps } from '@/core/store/connectToStore';
import type { DashboardWall } from '@/records/DashboardWall';
import type { Wall } from '@/records/Wall';
import { CorkelContext } from '@/surface/corkel/CorkelContext';
import {
  corkelReducer,
  initialCorkelState,
  updateActiveContributors,
  updateWebViewSurfaceState,
} from '@/surface/corkel/corkelStore';
import { useSurfaceContext } from '@/surface/state/SurfaceContext';
import { SafeAreaView, View } from '@/ui/primitives';
import { TailwindContainer } from '@/ui/theme/TailwindContainer';
import { CorkelScreen } from './CorkelScreen';
import { SurfaceBackground } from './SurfaceBackground';

type CorkelScreenContainerProps = StoreProps &
  ScreenProps<'CorkelScreen'> & { onChangeToken: (token: string) => void };

/** Lays a board's page over its wallpaper, and keeps what the page tells. */
export function CorkelScreenContainer(props: CorkelScreenContainerProps) {
  const { navigation, route } = props;
  const { wall, library = null } = useSurfaceContext().state;
  const [state, dispatch] = useReducer(corkelReducer, initialCorkelState);
  const context = useMemo(() => ({ ...state, dispatch }), [state]);
  const { capabilityHeaders } = useUserCapabilities();

  const [gestureEnabled, setGestureEnabled] = useState(true);
  useEffect(() => navigation.setOptions({ gestureEnabled }), [navigation, gestureEnabled]);

  return (
    <CorkelContext value={context}>
      <View className="flex-1 bg-black">
        <View
          className="flex-1 overflow-hidden rounded-t-2.5xl"
          style={{ backgroundColor: dominantColorOf(route.params.corkel) }}
        >
          {wall && (
            <TailwindContainer colorScheme={schemeOn(wall.background)}>
              <SurfaceBackground
                fill={wall.background.fill}
                url={wall.background.url}
                isBlurred={isBlurred(wall.background)}
              />
              <SafeAreaView edges={['top', 'left', 'right']} className="flex-1">
                <CorkelScreen
                  {...props}
                  route={{ params: { ...route.params, corkel: wall } }}
                  libraryInfo={library}
                  canIWrite={state.webViewSurfaceState.canIWrite}
                  bottomPadding={0}
                  injectedHeaders={{
                    'KV-Mobile-Version': AppVersion.current.toString(),
                    ...capabilityHeaders,
                  }}
                  updateSurfaceState={(surfaceState) =>
                    dispatch(updateWebViewSurfaceState({ surfaceState }))
                  }
                  onUpdateContributorList={(contributors) =>
                    dispatch(updateActiveContributors({ contributors }))
                  }
                  onToggleNavigationSwipeGesture={setGestureEnabled}
                  onHandleWishMenuManifest={later}
                  onRequestShowSlideshowPanel={later}
                  onUpdateSearchPostsCount={later}
                  onUpdateSearchPostsFilterState={later}
                />
              </SafeAreaView>
            </TailwindContainer>
          )}
        </View>
      </View>
    </CorkelContext>
  );
}

/** Known of every board that can be opened, so that its screen begins in its colour. */
function dominantColorOf(board: BoardRecord): string {
  const { background } = board as Partial<Wall | DashboardWall>;
  if (!background) return 'transparent';
  return 'dominantColorAsRgb' in background
    ? background.dominantColorAsRgb
    : background.dominant_color_as_rgb;
}

const schemeOn = ({ luminance_name: luminance }: Wall['background']) =>
  luminance === 'dark' ? 'dark' : 'light';

const isBlurred = ({ effect, effects }: Wall['background']) =>
  effect === 'blur' || effects.includes('blur');

// The post menus, the slideshow and the search sheet are still to come.
const later = () => {};
