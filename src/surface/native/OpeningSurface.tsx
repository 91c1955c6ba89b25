import { failureText } from '@/core/failureText';
import { useTranslation } from '@/i18n/IntlProvider';
import { TextButton } from '@/ui/buttons/TextButton';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { SurfaceHeader } from '../chrome/SurfaceHeader';
import { PostsSkeleton } from '../lists/PostsSkeleton';
import { SurfaceScaffold } from './SurfaceScaffold';

type OpeningSurfaceProps = { error: unknown; retry: () => void; navigateBack: () => void };

/** Stands in for a board until it has come, or tells why it did not. */
export function OpeningSurface({ error, retry, navigateBack }: OpeningSurfaceProps) {
  const { __ } = useTranslation();
  return (
    <SurfaceScaffold
      Header={<SurfaceHeader onPressBack={navigateBack} />}
      Content={
        error ? (
          <View className="flex-1 items-center justify-center gap-4 p-6">
            <AppText variant="body-copy" accessibilityRole="alert" className="text-center">
              {failureText(error)}
            </AppText>
            <TextButton title={__('Try again')} onPress={retry} />
          </View>
        ) : (
          <PostsSkeleton />
        )
      }
      Background={<View className="flex-1 bg-light-ui dark:bg-dark-ui" />}
    />
  );
}
