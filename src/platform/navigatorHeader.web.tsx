import { getHeaderTitle, Header } from '@react-navigation/elements';
import { useLocale } from '@react-navigation/native';
import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';

export const navigatorHeader = (props: NativeStackHeaderProps) => <BrowserHeader {...props} />;

/**
 * Wraps the header of @react-navigation/elements, which in browsers mirrors only its back arrow for right-to-left
 * languages, and leaves no space beside a screen's buttons.
 */
function BrowserHeader({ back, options, route }: NativeStackHeaderProps) {
  const { direction } = useLocale();
  return (
    <View {...{ dir: direction }}>
      <Header
        {...options}
        headerLeftContainerStyle={options.headerLeft && styles.start}
        headerRightContainerStyle={options.headerRight && styles.end}
        title={getHeaderTitle(options, route.name)}
        back={back && { ...back, title: options.headerBackTitle }}
      />
    </View>
  );
}

/** The same distance from the edge as in a device's toolbar. */
const styles = StyleSheet.create({ start: { paddingStart: 16 }, end: { paddingEnd: 16 } });
