import { Fragment } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { showModal } from '@/core/navigation/service';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import type { Wall } from '@/records/Wall';
import type { ImIconName } from '@/ui/icons/ImIcon';
import { Divider } from '@/ui/legacy/panelForm';
import { ShareButton } from './ShareButton';

type Export = { uri?: string; ext: string; type: 'share' | 'print' };

/** The board as a file, or on paper. What the service cannot make of this board does nothing. */
export function ExportRows({ corkel }: { corkel: Wall }) {
  const { __ } = useTranslation();
  // Where the board lies: the person's own host may not know it.
  const { scheme, host } = useApiClient();
  const { public_key: key, links } = corkel;
  const page = (status: string, more = '') =>
    key ? `${scheme}${host}/_/exports/${status}?public_key=${key}${more}` : undefined;

  const rows: [icon: ImIconName, text: string, file: Export][] = [
    ['print', __('Print'), { uri: page('document_status', '&print=1'), ext: 'pdf', type: 'print' }],
    ['png', __('Image'), { uri: page('screenshot_status'), ext: 'png', type: 'share' }],
    ['pdf', __('PDF'), { uri: page('document_status'), ext: 'pdf', type: 'share' }],
    ['excel', __('Excel'), { uri: key && links?.spreadsheet, ext: 'xlsx', type: 'share' }],
    ['csv', __('CSV'), { uri: links?.list, ext: 'csv', type: 'share' }],
  ];
  return rows.map(([icon, text, file], index) => (
    <Fragment key={icon}>
      {index > 0 && <Divider />}
      <ShareButton
        icon={icon}
        text={text}
        action={() => file.uri && showModal('ShareScreen', { corkel, ...file })}
      />
    </Fragment>
  ));
}
