import type { ScreenProps } from '@/core/navigation/routes';
import { url } from '@/core/requests/hostAndHeaders';
import { SurfaceContainer } from './SurfaceContainer';

export function SurfaceScreen({ route, navigation }: ScreenProps<'SurfaceScreen'>) {
  const { id, namespace, name, token } = route.params;
  return (
    <SurfaceContainer
      wallId={id}
      address={url(`${namespace}/${name}`)}
      token={token}
      navigateBack={navigation.goBack}
    />
  );
}
