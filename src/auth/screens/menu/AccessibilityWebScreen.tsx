import type { ScreenProps } from '@/core/navigation/routes';
import { WebViewAndroid } from '@/ui/webView/WebViewAndroid';
import { useModalHeader } from '../useModalHeader';

/** Shows a public web page from the sign-in menu. The request contains neither a token nor the app's headers. */
export function AccessibilityWebScreen({ route }: ScreenProps<'AccessibilityWebScreen'>) {
  const { title = '', uri } = route.params;
  useModalHeader(title);
  return <WebViewAndroid uri={uri} accessibilityLabel={title} startInLoadingState />;
}
