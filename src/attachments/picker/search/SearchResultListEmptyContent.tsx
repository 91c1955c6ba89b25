import { useTranslation } from '@/i18n/IntlProvider';
import { AppText, EmojiImage, TextButton, View } from '@/ui';
import { alertAccessibilityProps } from '@/ui/status/alertAccessibilityProps';

type SearchResultListEmptyContentProps = {
  contentType: 'error' | 'empty' | 'none';
  onTryAgain: () => void;
};

/** Shown if a search fails or has no results. */
export function SearchResultListEmptyContent({
  contentType,
  onTryAgain,
}: SearchResultListEmptyContentProps) {
  const { __ } = useTranslation();
  if (contentType === 'none') return null;
  const { emoji, lines } = {
    error: { emoji: '😴', lines: [__('Oops! Something went wrong.'), __('Please try again.')] },
    empty: {
      emoji: '😦',
      lines: [
        __('No results found for your search term.'),
        __('Hope you find what you are looking for!'),
      ],
    },
  }[contentType];

  return (
    <View {...alertAccessibilityProps} className="flex-1 items-center justify-center p-6">
      <EmojiImage emoji={emoji} style={{ width: 40, marginBottom: 16 }} />
      {lines.map((line) => (
        <AppText key={line} variant="body-sm" className="text-center">
          {line}
        </AppText>
      ))}
      {contentType === 'error' && (
        <TextButton title={__('Try again')} scale="sm" className="mt-4" onPress={onTryAgain} />
      )}
    </View>
  );
}
