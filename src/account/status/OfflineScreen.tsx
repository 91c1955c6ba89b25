import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ActivityIndicator, ImageBackground, ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useRootNavigation } from '@/core/navigation/service';
import { isServerNowOnline } from '@/core/serverHealth';
import type { RootState } from '@/core/store/state';
import { useTranslation } from '@/i18n/IntlProvider';
import { getFontStyle } from '@/platform/getFontStyle';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { ImIcon } from '@/ui/icons/ImIcon';
import Text from '@/ui/legacy/Text';
import { UIColor, UIStyle } from '@/ui/legacy/styles';
import background from '../../../assets/images/auth_background.jpeg';

/** Opens when the service doesn't respond, and closes as soon as it responds again. */
export function OfflineScreen() {
  const { __ } = useTranslation();
  const navigation = useRootNavigation();
  const serverStatus = useSelector((state: RootState) => state.app.serverStatus);
  const [preventShowingScreenAgain, setPreventShowingScreenAgain] = useState(false);

  useFocusEffect(
    useCallback(() => {
      if (isServerNowOnline(serverStatus)) navigation.goBack();
    }, [serverStatus, navigation]),
  );

  const continueAnyway = () => {
    setPreventShowingScreenAgain(true);
    navigation.goBack();
  };

  if (preventShowingScreenAgain) return null;
  return (
    <ImageBackground
      source={background}
      resizeMode="cover"
      // Without this, the image would keep its original size instead of filling the screen.
      imageStyle={{ width: '100%', height: '100%' }}
      style={styles.screen}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <ImIcon name="offline" size={32} color={UIColor.regGray} />
          <Text accessibilityRole="header" style={styles.title}>
            {__('Servers Offline')}
          </Text>
          <Text style={styles.caption}>
            {__(
              'Our servers appear to be offline, this may be due to an unusually high volume of traffic.',
            )}
          </Text>
          <ActivityIndicator size="small" color={UIColor.regGray} />
          <Text style={styles.caption}>{__('Re-establishing connection ...')}</Text>
          <Text style={styles.errorCode}>{`(Error code ${serverStatus})`}</Text>
          <PressableOpacity
            accessibilityRole="button"
            style={styles.button}
            onPress={continueAnyway}
          >
            <Text style={styles.buttonTitle}>{__('Continue Anyway').toLocaleUpperCase()}</Text>
          </PressableOpacity>
        </View>
      </ScrollView>
    </ImageBackground>
  );
}

const caption = { color: UIColor.caption, textAlign: 'center' } as const;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  card: {
    ...UIStyle.shadow,
    alignItems: 'center',
    gap: 16,
    width: '100%',
    maxWidth: 330,
    padding: 24,
    borderRadius: 16,
    backgroundColor: UIColor.white,
  },
  title: { color: UIColor.body, ...getFontStyle('Inter-Bold'), fontSize: 22, textAlign: 'center' },
  caption: { ...caption, fontSize: 14, lineHeight: 20 },
  errorCode: { ...caption, fontSize: 10 },
  button: {
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 20,
    borderRadius: 12,
    backgroundColor: UIColor.red,
  },
  buttonTitle: { color: UIColor.white, ...getFontStyle('Inter-Bold'), fontSize: 14 },
});
