import { useSelector } from 'react-redux';
import { useConnectionConfig } from '@/core/connection/connectionConfig';
import { selectToken } from '@/core/store/selectors';
import { TailwindContainer } from '@/ui/theme/TailwindContainer';
import { NativeSurfaceProvider } from './NativeSurfaceProvider';

type SurfaceContainerProps = {
  wallId: number;
  /** The board's URL at the time when it was opened. */
  address: string;
  /** The token from the link to the board. It takes precedence over the user's own token. */
  token?: string;
  navigateBack: () => void;
};

/**
 * Chooses the host and the token for a native board. The boards of organisations are on the same host as all others.
 */
export function SurfaceContainer({ token, ...board }: SurfaceContainerProps) {
  const { rootHostName } = useConnectionConfig();
  const ownToken = useSelector(selectToken);

  return (
    <NativeSurfaceProvider
      {...board}
      // The host may include a scheme, if a developer has entered their own server.
      host={rootHostName.replace(/^(https?:\/\/)?/i, '$&api.')}
      authToken={token ?? ownToken ?? undefined}
      ColorSchemeProviderComponent={TailwindContainer}
    />
  );
}
