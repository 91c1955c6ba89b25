import { getHeaderTitle, Header } from '@react-navigation/elements';
import { useLocale } from '@react-navigation/native';
import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';

export const navigatorHeader = (props: NativeStackHeaderProps) => <BrowserHeader {...props} />;

/**
 * The library's own, which in a browser turns only its back arrow with the navigator's direction, and leaves no room
 * beside a screen's buttons.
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

/** As far from the edge as a device's toolbar keeps them. */
const styles = StyleSheet.create({ start: { paddingStart: 16 }, end: { paddingEnd: 16 } });
