import type { Ref } from 'react';
import { agentHeaders, headers } from '@/core/requests/hostAndHeaders';
import { openOutside } from '@/ui/openOutside';
import { useTheme } from '@/ui/theme/useTheme';
import { WebViewAndroid } from '@/ui/webView/WebViewAndroid';

export type ServicePageMessage = { message_type?: string; [field: string]: unknown };

type ServicePageProps = {
  ref?: Ref<WebViewAndroid>;
  uri: string;
  accessibilityLabel?: string;
  onMessage: (message: ServicePageMessage) => void;
};

/**
 * Shows one of the service's web pages in a panel. Pages on other hosts receive only the app's name and version, not
 * the user's token.
 */
export const ServicePage = ({ onMessage, ...props }: ServicePageProps) => (
  <WebViewAndroid
    {...props}
    source={{ headers: agentHeaders }}
    injectedHeaders={headers()}
    backgroundColor="transparent"
    startInLoadingState
    indicatorColor={useTheme() === 'dark' ? 'white' : 'black'}
    // Without this, the surrounding sheet handles all drags on Android, and the user can't scroll the page.
    nestedScrollEnabled
    // Open links outside the app, because this panel has no back button.
    onLink={openOutside}
    onMessage={({ data }) => onMessage(data ?? {})}
  />
);
