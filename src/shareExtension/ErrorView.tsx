import { useTranslation } from '@/i18n/IntlProvider';
import { TextButton } from '@/ui/buttons/TextButton';
import { EmojiImage } from '@/ui/images/EmojiImage';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { ShareStatusLayout } from './ShareStatusLayout';

type ErrorViewProps = { type: 'not-logged-in' | 'no-internet'; onClose: () => void };

export function ErrorView({ type, onClose }: ErrorViewProps) {
  const { __ } = useTranslation();
  const [title, message] =
    type === 'not-logged-in'
      ? [__('Not logged in to Corkel'), __('Please login to continue')]
      : [__('No internet connection'), __('Please check your internet connection and try again')];
  return (
    <ShareStatusLayout>
      <EmojiImage emoji="⚠️" />
      <AppText variant="heading-3" accessibilityRole="header" className="text-center">
        {title}
      </AppText>
      <AppText variant="body-copy" className={['text-center', secondaryTextClass]}>
        {message}
      </AppText>
      <TextButton title={__('Close')} onPress={onClose} />
    </ShareStatusLayout>
  );
}
