import { useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useConnectionConfig } from '@/core/connection/connectionConfig';
import { hostUrl } from '@/core/connection/hostUrl';
import { useFormFactor } from '@/core/layout/useLayout';
import { encodePathSegment } from '@/core/rest/encodePathSegment';
import { useTranslation } from '@/i18n/IntlProvider';
import { isIOS } from '@/platform/device';
import { KeyboardAvoidingArea } from '@/ui/KeyboardAvoidingArea';
import { CenterBoxModal } from '@/ui/dialogs/CenterBoxModal';
import type { ModalHandle } from '@/ui/dialogs/withModal';
import { VerticalDrawer, type VerticalDrawerHandle } from '@/ui/drawers/VerticalDrawer';
import { View } from '@/ui/primitives';
import { ServicePage, type ServicePageMessage } from '../ServicePage';
import type { ReportPayload } from './useReportPanelPresenter';

type ReportPanelProps = {
  payload: ReportPayload | null;
  onDismiss: () => void;
  onReportResult: (success: boolean) => void;
};

const panelHeight = 600;

/** The report page is always on the service's main host, even for an organisation's boards. */
const getReportUrl = (rootHost: string, { publicKey, wishId }: ReportPayload) =>
  `${hostUrl(rootHost)}/corkels/${encodePathSegment(publicKey)}/frames/abuse_report` +
  (wishId ? `/post/${wishId}` : '');

export function ReportPanel({ payload, onDismiss, onReportResult }: ReportPanelProps) {
  const { __ } = useTranslation();
  const { rootHostName } = useConnectionConfig();
  const isTablet = useFormFactor() === 'tablet';
  const window = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const box = useRef<ModalHandle>(null);
  const drawer = useRef<VerticalDrawerHandle>(null);

  function handleMessage({ message_type: type, success }: ServicePageMessage) {
    if (type === 'surface_abuse_report_result') onReportResult(success === true);
    else if (type !== 'close_surface_abuse_report_panel') return;
    box.current?.dismissDialog();
    drawer.current?.dismiss();
  }
  const page = payload && (
    <ServicePage
      uri={getReportUrl(rootHostName, payload)}
      accessibilityLabel={payload.wishId ? __('Report') : __('Report corkel')}
      onMessage={handleMessage}
    />
  );

  return isTablet ? (
    <CenterBoxModal
      ref={box}
      visible={payload !== null}
      onDismiss={onDismiss}
      style={{ width: 450, height: panelHeight, alignItems: 'stretch' }}
    >
      <View className="flex-1 rounded-2xl overflow-hidden">{page}</View>
    </CenterBoxModal>
  ) : (
    <VerticalDrawer
      ref={drawer}
      visible={payload !== null}
      onDismiss={onDismiss}
      snapPoints={[panelHeight]}
      enablePanDownToClose
      showHandle
      scrollable={isIOS}
    >
      <View style={{ height: Math.min(panelHeight, window.height - top) - 16 - bottom }}>
        <KeyboardAvoidingArea heightBelow={bottom}>{page}</KeyboardAvoidingArea>
      </View>
    </VerticalDrawer>
  );
}
