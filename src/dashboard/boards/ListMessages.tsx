import { useTranslation } from '@/i18n/IntlProvider';
import { TextButton } from '@/ui/buttons/TextButton';
import { AppLoadingIndicator } from '@/ui/loading/AppLoadingIndicator';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryText } from '@/ui/text/secondaryText';

type MessageProps = { title: string; subtitle: string; onPressRetry?: () => void };

/** In the place of boards. */
export function ListMessage({ title, subtitle, onPressRetry }: MessageProps) {
  const { __ } = useTranslation();
  return (
    <View className="flex-1 items-center justify-center px-8 py-6">
      <AppText variant="heading-3" className="text-center">
        {title}
      </AppText>
      <AppText variant="body-sm" className={['mt-1 text-center', secondaryText]}>
        {subtitle}
      </AppText>
      {onPressRetry && (
        <View className="mt-5">
          <TextButton title={__('Try again')} onPress={onPressRetry} />
        </View>
      )}
    </View>
  );
}

type ListEndProps = { isLoadingMore: boolean; isMoreMissing: boolean; onPressRetry: () => void };

/** Beneath the last board, while more are to come. */
export function ListEnd({ isLoadingMore, isMoreMissing, onPressRetry }: ListEndProps) {
  const { __ } = useTranslation();
  if (isLoadingMore) {
    return (
      <View className="items-center py-4">
        <AppLoadingIndicator className="w-6 square" />
      </View>
    );
  }
  if (!isMoreMissing) return null;
  return (
    <View className="items-center px-4 py-4">
      <AppText variant="body-sm" className={['mb-3 text-center', secondaryText]}>
        {__('Something went wrong.')}
      </AppText>
      <TextButton scale="sm" title={__('Try again')} onPress={onPressRetry} />
    </View>
  );
}
