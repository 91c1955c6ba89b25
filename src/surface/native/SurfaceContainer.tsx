import { useSelector } from 'react-redux';
import { useConnectionConfig } from '@/core/connection/connectionConfig';
import { selectToken } from '@/core/store/selectors';
import { TailwindContainer } from '@/ui/theme/TailwindContainer';
import { NativeSurfaceProvider } from './NativeSurfaceProvider';

type SurfaceContainerProps = {
  wallId: number;
  /** Where the board lay when it was opened. */
  address: string;
  /** Came with the link to the board, and wins over the person's own. */
  token?: string;
  navigateBack: () => void;
};

/** Decides where a board's requests go, and as whom. An organisation's boards lie on the same host. */
export function SurfaceContainer({ token, ...board }: SurfaceContainerProps) {
  const { rootHostName } = useConnectionConfig();
  const ownToken = useSelector(selectToken);

  return (
    <NativeSurfaceProvider
      {...board}
      // A server of one's own can be written with its scheme.
      host={rootHostName.replace(/^(https?:\/\/)?/i, '$&api.')}
      authToken={token ?? ownToken ?? undefined}
      ColorSchemeProviderComponent={TailwindContainer}
    />
  );
}
