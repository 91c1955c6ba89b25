import { useState } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import type { NotificationOptions } from '@/ui/notifications/NotificationItem';

/** Without a `wishId`, the whole board is reported. */
export type ReportPayload = { publicKey: string; wishId?: number };

type ReportHost = { showNotification: (options: NotificationOptions) => void };

export function useReportPanelPresenter({ showNotification }: ReportHost) {
  const { __ } = useTranslation();
  const [payload, setPayload] = useState<ReportPayload | null>(null);
  return {
    payload,
    showReportPanel: (publicKey: string, wishId?: number) => setPayload({ publicKey, wishId }),
    onDismiss: () => setPayload(null),
    onReportResult: (success: boolean) =>
      showNotification(
        success
          ? { text: __('Thank you for letting us know'), icon: 'checkmark' }
          : { text: __('Something went wrong') },
      ),
  };
}
