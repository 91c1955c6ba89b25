import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { TextButton } from '../buttons/TextButton';
import { ImIcon } from '../icons/ImIcon';
import { ScrollView } from '../primitives';
import { AppText } from '../text/AppText';
import { alertAccessibilityProps } from './alertAccessibilityProps';
import { useIsConnected } from './useIsConnected';

type LoadFailureProps = {
  /** The service's error message. If omitted, the text asks the user to check the connection. */
  reason?: string;
  onTryAgain: () => void;
  /** An action that is more useful than trying again, such as requesting access. */
  primaryAction?: { title: string; onPress: () => void };
  children?: ReactNode;
};

/** Shown instead of content that failed to load. Without a `reason`, tries again when the device is back online. */
export function LoadFailure({ reason, onTryAgain, primaryAction, children }: LoadFailureProps) {
  const { __ } = useTranslation();
  useOnReconnect(() => !reason && onTryAgain());
  return (
    <ScrollView
      {...alertAccessibilityProps}
      className="bg-light-ui dark:bg-dark-ui"
      contentContainerClassName="flex-grow items-center justify-center p-6"
    >
      {!reason && (
        <ImIcon name="offline" size={40} className="text-dark-text-200 dark:text-light-text-200" />
      )}
      <AppText variant="body-copy" className="mt-4 mb-6 text-center">
        {reason ?? __('Please check your internet connection and try again')}
      </AppText>
      {children}
      {primaryAction && <TextButton {...primaryAction} buttonStyle="primary" className="mb-3" />}
      <TextButton
        title={__('Try again')}
        buttonStyle={primaryAction ? 'secondary' : 'primary'}
        onPress={onTryAgain}
      />
    </ScrollView>
  );
}

function useOnReconnect(onReconnect: () => void) {
  const isConnected = useIsConnected();
  const wasOffline = useRef(false);
  const reconnect = useEffectEvent(onReconnect);

  useEffect(() => {
    if (isConnected && wasOffline.current) reconnect();
    // Ignore null, which the device may report for a moment while it reconnects.
    if (isConnected !== null) wasOffline.current = !isConnected;
  }, [isConnected]);
}
