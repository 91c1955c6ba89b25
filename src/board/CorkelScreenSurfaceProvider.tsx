import { QueryClientProvider } from '@tanstack/react-query';
import { Fragment, type PropsWithChildren, useCallback, useState } from 'react';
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

type CorkelScreenProps = ScreenProps<'CorkelScreen'>;

/** Returns the record that was passed to this screen, and its type. Only records of type "wall" are complete. */
function getSurfaceSource({
  corkel,
  sentCorkelIsFullWall,
}: CorkelScreenProps['route']['params']): SurfaceSource {
  const isListed = 'namespace' in corkel && 'name' in corkel;
  const type = sentCorkelIsFullWall ? 'wall' : isListed ? 'dashboardWall' : 'searchWall';
  return { type, wall: corkel } as unknown as SurfaceSource;
}

/**
 * Gives a board on a foreign host its own query cache. In the shared cache, the host's boards, folders and users would
 * be mistaken for ours with the same IDs.
 */
function SeparateQueryCache({ children }: PropsWithChildren) {
  const [cache] = useState(createQueryClient);
  return <QueryClientProvider client={cache}>{children}</QueryClientProvider>;
}

export function CorkelScreenSurfaceProvider(props: CorkelScreenProps) {
  const { navigation, route } = props;
  const connection = useConnectionConfig();
  const userToken = useSelector(selectToken);
  const isFocused = useIsScreenFocused();
  const isAppActive = useIsAppActive();
  const showGenericErrorAlert = useShowGenericErrorAlert();
  const [pageToken, setPageToken] = useState<string>();
  const token = pageToken ?? route.params.oauthToken;

  const host = boardHost(route.params, connection);
  const Cache = isForeignBoard(route.params) ? SeparateQueryCache : Fragment;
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
      // If the page reports the user's own token, keep the current client, because a new client would fetch everything
      // again.
      options={token && token !== userToken ? extendOptions : undefined}
    >
      <Cache>
        <SurfaceProvider
          host={host}
          token={token ?? userToken}
          source={getSurfaceSource(route.params)}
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
