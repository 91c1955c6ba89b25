import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';
import { create } from 'zustand';

const useClearing = create(() => ({ isClearing: false }));

/** Makes all web views forget their cookies, cache and form data. */
export const clearWebViewData = () => useClearing.setState({ isClearing: true });

/**
 * Stands once at the app's root: the library has no call of its own for this, but Android clears
 * everything when a private web view is made.
 */
export function WebViewCleaner() {
  const { isClearing } = useClearing();
  if (!isClearing) return null;
  return (
    <WebView
      incognito
      source={{ html: '' }}
      containerStyle={styles.hidden}
      onLoadEnd={() => useClearing.setState({ isClearing: false })}
    />
  );
}

const styles = StyleSheet.create({ hidden: { position: 'absolute', width: 0, height: 0 } });
