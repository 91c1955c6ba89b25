import type { ScreenProps } from '@/core/navigation/routes';
import { SurfaceContainer } from './SurfaceContainer';

export function SurfaceScreen({ route, navigation }: ScreenProps<'SurfaceScreen'>) {
  const { namespace, name, token } = route.params;
  return (
    <SurfaceContainer
      namespace={namespace}
      name={name}
      token={token}
      navigateBack={navigation.goBack}
    />
  );
}
