import { useSelector } from 'react-redux';
import { useConnectionConfig } from '@/core/connection/connectionConfig';
import { selectToken } from '@/core/store/selectors';
import { TailwindContainer } from '@/ui/theme/TailwindContainer';
import { NativeSurfaceProvider } from './NativeSurfaceProvider';

type SurfaceContainerProps = {
  wallId: number;
  /** The URL that the board was opened with. The board may have a new URL by now. */
  address: string;
  /** The token from the link to the board. Used instead of the user's own token. */
  token?: string;
  navigateBack: () => void;
};

/**
 * Provides the host and the token for a board that the app renders itself. All boards use the same API host, even if
 * their organisation has its own host name.
 */
export function SurfaceContainer({ token, ...board }: SurfaceContainerProps) {
  const { rootHostName } = useConnectionConfig();
  const ownToken = useSelector(selectToken);

  return (
    <NativeSurfaceProvider
      {...board}
      // Add "api." before the host name. If a developer has entered their own server, the value also contains a scheme.
      host={rootHostName.replace(/^(https?:\/\/)?/i, '$&api.')}
      authToken={token ?? ownToken ?? undefined}
      ColorSchemeProviderComponent={TailwindContainer}
    />
  );
}
