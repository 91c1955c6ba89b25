import { useSelector } from 'react-redux';
import { useConnectionConfig } from '@/core/connection/connectionConfig';
import { selectToken } from '@/core/store/selectors';
import { TailwindContainer } from '@/ui/theme/TailwindContainer';
import { NativeSurfaceProvider } from './NativeSurfaceProvider';

type SurfaceContainerProps = {
  wallId: number;
  /** The URL that the board was opened with. It may have changed since. */
  address: string;
  /** The token from the link to the board. Used instead of the user's own token. */
  token?: string;
  navigateBack: () => void;
};

/**
 * Provides the host and the token for a board that the app renders itself. Organisations have their own hosts, but all
 * boards use the same API host.
 */
export function SurfaceContainer({ token, ...board }: SurfaceContainerProps) {
  const { rootHostName } = useConnectionConfig();
  const ownToken = useSelector(selectToken);

  return (
    <NativeSurfaceProvider
      {...board}
      // Add "api." after the scheme. The host includes a scheme if a developer has entered their own server.
      host={rootHostName.replace(/^(https?:\/\/)?/i, '$&api.')}
      authToken={token ?? ownToken ?? undefined}
      ColorSchemeProviderComponent={TailwindContainer}
    />
  );
}
