import { getHeaderTitle, Header } from '@react-navigation/elements';
import { useLocale } from '@react-navigation/native';
import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { View } from 'react-native';

export const navigatorHeader = (props: NativeStackHeaderProps) => <BrowserHeader {...props} />;

/** The library's own, which in a browser turns only its back arrow with the navigator's direction. */
function BrowserHeader({ back, options, route }: NativeStackHeaderProps) {
  const { direction } = useLocale();
  return (
    <View {...{ dir: direction }}>
      <Header
        {...options}
        title={getHeaderTitle(options, route.name)}
        back={back && { ...back, title: options.headerBackTitle }}
      />
    </View>
  );
}
