import { getHeaderTitle, Header } from '@react-navigation/elements';
import { useLocale } from '@react-navigation/native';
import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';

export const navigatorHeader = (props: NativeStackHeaderProps) => <BrowserHeader {...props} />;

/**
 * Corrects two faults of the @react-navigation/elements header in browsers: in right-to-left languages, only its back
 * arrow is mirrored, and its buttons touch the edge of the screen.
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

/** Matches the header's padding on iOS and Android. */
const styles = StyleSheet.create({ start: { paddingStart: 16 }, end: { paddingEnd: 16 } });
