import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { TextButton } from '../buttons/TextButton';
import { ImIcon } from '../icons/ImIcon';
import { ScrollView } from '../primitives';
import { AppText } from '../text/AppText';
import { spokenAlert } from './spokenAlert';
import { useIsConnected } from './useIsConnected';

type LoadFailureProps = {
  /** What the service said. Without it the connection is taken for the cause. */
  reason?: string;
  onTryAgain: () => void;
  /** A better way on than another try. */
  wayOn?: { title: string; onPress: () => void };
  /** What else its reader should know. */
  children?: ReactNode;
};

/** Stands in place of a page or a screen that could not be loaded. It comes by itself with the network. */
export function LoadFailure({ reason, onTryAgain, wayOn, children }: LoadFailureProps) {
  const { __ } = useTranslation();
  useReconnection(() => !reason && onTryAgain());
  return (
    <ScrollView
      {...spokenAlert}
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
      {wayOn && <TextButton {...wayOn} buttonStyle="primary" className="mb-3" />}
      <TextButton
        title={__('Try again')}
        buttonStyle={wayOn ? 'secondary' : 'primary'}
        onPress={onTryAgain}
      />
    </ScrollView>
  );
}

function useReconnection(onReconnect: () => void) {
  const isConnected = useIsConnected();
  const wasOffline = useRef(false);
  const reconnect = useEffectEvent(onReconnect);

  useEffect(() => {
    if (isConnected && wasOffline.current) reconnect();
    // On the way back it may not know for a moment.
    if (isConnected !== null) wasOffline.current = !isConnected;
  }, [isConnected]);
}
