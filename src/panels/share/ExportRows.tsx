import { Fragment } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { showModal } from '@/core/navigation/service';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import type { Wall } from '@/records/Wall';
import type { ImIconName } from '@/ui/icons/ImIcon';
import { Divider } from '@/ui/legacy/panelControls';
import { ShareButton } from './ShareButton';

type Export = { uri?: string; ext: string; type: 'share' | 'print' };

/**
 * The buttons for printing and exporting the board. A button does nothing if the service doesn't offer its format for
 * this board.
 */
export function ExportRows({ corkel }: { corkel: Wall }) {
  const { __ } = useTranslation();
  // Use the board's host, which may differ from the host of the user's account.
  const { scheme, host } = useApiClient();
  const { public_key: key, links } = corkel;
  const getStatusUrl = (status: string, query = '') =>
    key ? `${scheme}${host}/_/exports/${status}?public_key=${key}${query}` : undefined;

  const rows: [icon: ImIconName, text: string, file: Export][] = [
    [
      'print',
      __('Print'),
      { uri: getStatusUrl('document_status', '&print=1'), ext: 'pdf', type: 'print' },
    ],
    ['png', __('Image'), { uri: getStatusUrl('screenshot_status'), ext: 'png', type: 'share' }],
    ['pdf', __('PDF'), { uri: getStatusUrl('document_status'), ext: 'pdf', type: 'share' }],
    ['excel', __('Excel'), { uri: key && links.spreadsheet, ext: 'xlsx', type: 'share' }],
    ['csv', __('CSV'), { uri: links.list, ext: 'csv', type: 'share' }],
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
