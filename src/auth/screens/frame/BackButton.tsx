import { useTranslation } from '@/i18n/IntlProvider';
import { IconButton } from '@/ui/buttons/IconButton';

export function BackButton({ onPress }: { onPress: () => void }) {
  const { __ } = useTranslation();
  return (
    <IconButton
      icon="chevron_left_center"
      accessibilityLabel={__('Back')}
      className="flip-natural"
      onPress={onPress}
    />
  );
}
