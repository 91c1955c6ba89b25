import { useTranslation } from '@/i18n/IntlProvider';
import { TextButton } from '@/ui/buttons/TextButton';
import { AppLoadingIndicator } from '@/ui/loading/AppLoadingIndicator';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';

type MessageProps = { title: string; subtitle: string; onPressRetry?: () => void };

/** Shown instead of a list of boards that is empty or failed to load. */
export function ListMessage({ title, subtitle, onPressRetry }: MessageProps) {
  const { __ } = useTranslation();
  return (
    <View className="flex-1 items-center justify-center px-8 py-6">
      <AppText variant="heading-3" className="text-center">
        {title}
      </AppText>
      <AppText variant="body-sm" className={['mt-1 text-center', secondaryTextClass]}>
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

type ListFooterProps = { isLoadingMore: boolean; isMoreMissing: boolean; onPressRetry: () => void };

export function ListFooter({ isLoadingMore, isMoreMissing, onPressRetry }: ListFooterProps) {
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
      <AppText variant="body-sm" className={['mb-3 text-center', secondaryTextClass]}>
        {__('Something went wrong.')}
      </AppText>
      <TextButton scale="sm" title={__('Try again')} onPress={onPressRetry} />
    </View>
  );
}
