import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { useConnectionConfig } from '@/core/connection/connectionConfig';
import { selectToken } from '@/core/store/selectors';
import { TailwindContainer } from '@/ui/theme/TailwindContainer';
import { NativeSurfaceProvider } from './NativeSurfaceProvider';

type SurfaceContainerProps = {
  namespace: string;
  name: string;
  /** Came with the link to the board, and wins over the person's own. */
  token?: string;
  navigateBack: () => void;
};

/** Decides where a board's requests go, and as whom. An organisation's boards lie on the same host. */
export function SurfaceContainer({ namespace, name, token, navigateBack }: SurfaceContainerProps) {
  const { rootHostName } = useConnectionConfig();
  const ownToken = useSelector(selectToken);
  const address = useMemo((): [string, string] => [namespace, name], [namespace, name]);

  return (
    <NativeSurfaceProvider
      address={address}
      // A server of one's own can be written with its scheme.
      host={rootHostName.replace(/^(https?:\/\/)?/i, '$&api.')}
      authToken={token ?? ownToken ?? undefined}
      ColorSchemeProviderComponent={TailwindContainer}
      navigateBack={navigateBack}
    />
  );
}
