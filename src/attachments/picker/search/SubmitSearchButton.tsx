import { useTranslation } from '@/i18n/IntlProvider';
import { IconButton } from '@/ui';

type SubmitSearchButtonProps = { typedText: string; onPress: () => void };

export function SubmitSearchButton({ typedText, onPress }: SubmitSearchButtonProps) {
  const { __ } = useTranslation();
  return (
    <IconButton
      icon="forward"
      accessibilityLabel={__('Search')}
      className="flip-natural ms-3"
      disabled={!typedText}
      onPress={onPress}
    />
  );
}
