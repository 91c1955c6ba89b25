import type { ScreenProps } from '@/core/navigation/routes';
import { WebView } from '@/platform/webView';
import { useModalHeader } from '../useModalHeader';

/** A public page beside the sign-in: it gets neither token nor headers. */
export function AccessibilityWebScreen({ route }: ScreenProps<'AccessibilityWebScreen'>) {
  const { title = '', uri } = route.params;
  useModalHeader(title);
  return <WebView source={{ uri }} style={{ flex: 1 }} accessibilityLabel={title} />;
}
