import { Asset } from 'expo-asset';
import { Image, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { useRootNavigation } from '@/core/navigation/service';
import { Settings } from '@/core/Settings';
import { getAppStoreUrl } from '@/core/getAppStoreUrl';
import { __, getCurrentLocale } from '@/i18n/IntlManager';
import { upperCase } from '@/i18n/locales';
import { openOtherApp } from '@/links/openOtherApp';
import { getFontStyle } from '@/platform/getFontStyle';
import { TextButton } from '@/ui/buttons/TextButton';
import Text from '@/ui/legacy/Text';
import { UIColor } from '@/ui/legacy/styles';
import { View } from '@/ui/primitives';
import { TailwindContainer } from '@/ui/theme/TailwindContainer';
import phonePicture from '../../../assets/images/upgrade_bg_mobile.png';
import tabletPicture from '../../../assets/images/upgrade_bg_ipad.png';

// Translated only once, when this file loads, because the screen opens at most once per launch.
const texts = {
  title: __('Outdated app'),
  message: __(
    'We have discontinued the version of the app you are using. Please update to the latest version to continue using Corkel.',
  ),
  update: Settings.isTablet() ? __('Update now') : __('Update'),
  skip: __('Skip'),
};

export function OutdatedScreen() {
  const navigation = useRootNavigation();
  const { width } = useWindowDimensions();
  const picture = Settings.isTablet() ? tabletPicture : phonePicture;
  const sizes = textSizes[Settings.isPhone() ? 'phone' : 'tablet'];
  const buttonTitle = (text: string) => upperCase(text, getCurrentLocale());

  return (
    // This screen stays white in dark mode, so its buttons always use the light scheme.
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
              onPress={() => openOtherApp(getAppStoreUrl())}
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

const calculateImageSize = ({ width, height }: PictureSize, windowWidth: number) => ({
  width: windowWidth,
  height: width && height ? height * (windowWidth / width) : 0,
});

function calculateMarginTxt(windowWidth: number) {
  const margin = Settings.isPhone() ? 32 : Math.floor(windowWidth * 0.2);
  // With a larger bottom margin, the image below the text wouldn't fit on a tablet in landscape.
  return { margin, marginTop: Settings.isIphoneX() ? margin + 34 : margin, marginBottom: 24 };
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: UIColor.white },
  content: { flexGrow: 1, justifyContent: 'space-between' },
  title: { color: UIColor.body, ...getFontStyle('Lora-Bold') },
  message: { color: UIColor.body, maxWidth: 476, flexShrink: 1 },
});
