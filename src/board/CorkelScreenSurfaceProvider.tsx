import { QueryClientProvider } from '@tanstack/react-query';
import { Fragment, type PropsWithChildren, useCallback, useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
import { PostModalStoreScope } from '@/composer/store/PostModalStore';
import { useConnectionConfig } from '@/core/connection/connectionConfig';
import type { ScreenProps } from '@/core/navigation/routes';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import type { ApiClientOptions } from '@/core/rest/ApiClient';
import { ApiClientExtensionProvider } from '@/core/rest/ApiClientProvider';
import { createQueryClient } from '@/core/queryClient';
import { selectToken } from '@/core/store/selectors';
import { useIsAppActive } from '@/platform/appState';
import { SurfaceProvider } from '@/surface/state/SurfaceProvider';
import type { SurfaceSource } from '@/surface/state/useSurfaceState';
import { useShowGenericErrorAlert } from '@/ui/dialogs/useShowGenericErrorAlert';
import { boardHost, isForeignBoard } from '@/links/boardHost';
import { CorkelScreenContainer } from './CorkelScreenContainer';

type BoardRoute = ScreenProps<'CorkelScreen'>;

/** The board as far as whoever opened it knew it. */
function sourceOf({ corkel, sentCorkelIsFullWall }: BoardRoute['route']['params']): SurfaceSource {
  const isListed = 'namespace' in corkel && 'name' in corkel;
  const type = sentCorkelIsFullWall ? 'wall' : isListed ? 'dashboardWall' : 'searchWall';
  return { type, wall: corkel } as unknown as SurfaceSource;
}

/**
 * What a foreign host tells goes by its own numbers: among the answers of the service it would stand for a board, a
 * folder or a person of ours.
 */
function OwnCache({ children }: PropsWithChildren) {
  const [cache] = useState(createQueryClient);
  return <QueryClientProvider client={cache}>{children}</QueryClientProvider>;
}

/** Decides where the requests of a board go and as whom, and holds the board's data for its screen. */
export function CorkelScreenSurfaceProvider(props: BoardRoute) {
  const { navigation, route } = props;
  const connection = useConnectionConfig();
  const userToken = useSelector(selectToken);
  const isFocused = useIsScreenFocused();
  const isAppActive = useIsAppActive();
  const showGenericErrorAlert = useShowGenericErrorAlert();
  /** The one that the page reports counts for more than the one that came with a link. */
  const [pageToken, setPageToken] = useState<string>();
  const token = pageToken ?? route.params.oauthToken;

  const host = boardHost(route.params, connection);
  const Cache = isForeignBoard(route.params) ? OwnCache : Fragment;
  const source = useMemo(() => sourceOf(route.params), [route.params]);
  const extendOptions = useCallback(
    (options: ApiClientOptions): ApiClientOptions => {
      const injectedHeaders = new Headers(options.injectedHeaders);
      injectedHeaders.set('Authorization', `Bearer ${token}`);
      return { ...options, injectedHeaders };
    },
    [token],
  );

  return (
    <ApiClientExtensionProvider
      host={host}
      // A page mostly reports the token that the client has: another client would ask for everything again.
      options={token && token !== userToken ? extendOptions : undefined}
    >
      <Cache>
        <SurfaceProvider
          host={host}
          token={token ?? userToken}
          source={source}
          isActive={isAppActive && isFocused}
          onFetchError={(error) => {
            console.warn('[CorkelScreen] Failed to fetch surface state:', error);
            showGenericErrorAlert(navigation.goBack, error);
          }}
        >
          <PostModalStoreScope>
            <CorkelScreenContainer {...props} onChangeToken={setPageToken} />
          </PostModalStoreScope>
        </SurfaceProvider>
      </Cache>
    </ApiClientExtensionProvider>
  );
}
