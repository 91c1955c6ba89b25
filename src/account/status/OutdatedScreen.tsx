import { Asset } from 'expo-asset';
import { Image, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { useRootNavigation } from '@/core/navigation/service';
import { Settings } from '@/core/Settings';
import { storeLink } from '@/core/storeLink';
import { __, getCurrentLocale } from '@/i18n/IntlManager';
import { upperCase } from '@/i18n/locales';
import { openOtherApp } from '@/links/openOtherApp';
import { typeface } from '@/platform/typeface';
import { TextButton } from '@/ui/buttons/TextButton';
import Text from '@/ui/legacy/Text';
import { UIColor } from '@/ui/legacy/styles';
import { View } from '@/ui/primitives';
import { TailwindContainer } from '@/ui/theme/TailwindContainer';
import phonePicture from '../../../assets/images/upgrade_bg_mobile.png';
import tabletPicture from '../../../assets/images/upgrade_bg_ipad.png';

// Nobody sees this notice twice in a run, so its texts are read with its file.
const texts = {
  title: __('Outdated app'),
  message: __(
    'We have discontinued the version of the app you are using. Please update to the latest version to continue using Corkel.',
  ),
  update: Settings.isTablet() ? __('Update now') : __('Update'),
  skip: __('Skip'),
};

/** Tells that the service no longer supports this version of the app. */
export function OutdatedScreen() {
  const navigation = useRootNavigation();
  const { width } = useWindowDimensions();
  const picture = Settings.isTablet() ? tabletPicture : phonePicture;
  const sizes = textSizes[Settings.isPhone() ? 'phone' : 'tablet'];
  const buttonTitle = (text: string) => upperCase(text, getCurrentLocale());

  return (
    // The screen is white in either scheme, and so its buttons are always those of the light one.
    <TailwindContainer colorScheme="light">
      <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
        <View style={calculateMarginTxt(width)}>
          <Text accessibilityRole="header" style={[styles.title, sizes.title]}>
            {texts.title}
          </Text>
          <View className="flex-row-natural mt-2 mb-6">
            <Text style={[styles.message, sizes.message]}>{texts.message}</Text>
          </View>
          <View className="flex-row-natural flex-wrap gap-3">
            <TextButton
              title={buttonTitle(texts.update)}
              buttonStyle="primary"
              onPress={() => openOtherApp(storeLink())}
            />
            <TextButton
              title={buttonTitle(texts.skip)}
              buttonStyle="highlight"
              onPress={() => navigation.goBack()}
            />
          </View>
        </View>
        <Image
          aria-hidden
          source={picture}
          style={calculateImageSize(Asset.fromModule(picture), width)}
        />
      </ScrollView>
    </TailwindContainer>
  );
}

const textSizes = {
  phone: { title: { fontSize: 32, lineHeight: 45 }, message: { fontSize: 16, lineHeight: 26 } },
  tablet: { title: { fontSize: 40, lineHeight: 56 }, message: { fontSize: 20, lineHeight: 33 } },
};

type PictureSize = { width: number | null; height: number | null };

/** Across the whole window, in the picture's own proportions. */
const calculateImageSize = ({ width, height }: PictureSize, windowWidth: number) => ({
  width: windowWidth,
  height: width && height ? height * (windowWidth / width) : 0,
});

function calculateMarginTxt(windowWidth: number) {
  const margin = Settings.isPhone() ? 32 : Math.floor(windowWidth * 0.2);
  // Beneath the text lies the picture, which a tablet on its side would else not hold.
  return { margin, marginTop: Settings.isIphoneX() ? margin + 34 : margin, marginBottom: 24 };
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: UIColor.white },
  content: { flexGrow: 1, justifyContent: 'space-between' },
  title: { color: UIColor.body, ...typeface('Lora-Bold') },
  message: { color: UIColor.body, maxWidth: 476, flexShrink: 1 },
});
