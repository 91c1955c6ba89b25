import { shareLink } from '@/core/shareLink';
import { useTranslation } from '@/i18n/IntlProvider';
import { openUrl } from '@/links/openUrl';
import { Divider } from '@/ui/legacy/panelControls';
import { copyText } from '../copyText';
import { ShareButton } from './ShareButton';

type ShareRowsProps = {
  link?: string;
  isTeacher: boolean;
  openSlideshow: () => void;
  showQR: () => void;
  openEmbedPanel: () => void;
  openLMSPanel: () => void;
};

export function ShareRows(props: ShareRowsProps) {
  const { link, isTeacher, openSlideshow, showQR, openEmbedPanel, openLMSPanel } = props;
  const { __ } = useTranslation();

  return (
    <>
      <ShareButton
        icon="attachment"
        text={__('Copy link to clipboard')}
        action={() => link && void copyText(link, __('Link copied to clipboard'))}
      />
      <Divider />
      <ShareButton icon={{ kit: 'play_outline' }} text={__('Slideshow')} action={openSlideshow} />
      <Divider />
      <ShareButton icon="qrcode" text={__('Get QR code')} action={showQR} />
      <Divider />
      <ShareButton icon="code" text={__('Embed on your blog or website')} action={openEmbedPanel} />
      <Divider />
      <ShareButton
        icon="share_arrow"
        text={__('Share or open via another app ...')}
        accessibilityLabel={__('Share or open via another app')}
        action={() => void shareLink(link)}
      />
      {isTeacher && (
        <>
          <Divider />
          <ShareButton
            icon="lms"
            text={__('Add to your LMS as an external tool')}
            action={openLMSPanel}
          />
        </>
      )}
      <Divider />
      <ShareButton
        icon="public"
        text={__('Open in browser')}
        action={() => link && void openUrl(link)}
      />
    </>
  );
}
