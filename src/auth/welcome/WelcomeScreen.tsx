import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { useLayout } from '@/core/layout/useLayout';
import { useRootNavigation } from '@/core/navigation/service';
import { selectToken } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/IntlProvider';
import { useTextScale } from '@/platform/device';
import { getInertProps } from '@/platform/getInertProps';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { TextButton } from '@/ui/buttons/TextButton';
import { DashboardStatusBar } from '@/ui/headers/DashboardStatusBar';
import { lazyView } from '@/ui/lazyView';
import { Image, ScrollView, View } from '@/ui/primitives';
import { OfflineIndicator } from '@/ui/status/OfflineIndicator';
import { AppText } from '@/ui/text/AppText';
import phonePicture from '../../../assets/images/login_mobile.png';
import tabletPicture from '../../../assets/images/login.png';
import { SignInProgressOverlay } from '../SignInProgressOverlay';
import { $id } from '../idProps';
import { useMainSiteOnFocus } from '../screens/useMainSiteOnFocus';
import { ActionPanel } from './ActionPanel';
import { useHelpMenu } from './useHelpMenu';
import { useSignInButtons } from './useSignInButtons';

const EnterUrlModal = lazyView(() => import('@/links/EnterUrlModal'), 'EnterUrlModal');

/** On phones, the background image grows so that the text and buttons cover at most this fraction of its height. */
const textHeightRatio = 0.42;

export function WelcomeScreen() {
  const { __ } = useTranslation();
  const { isMobile, isLandscape } = useLayout();
  const { top } = useSafeAreaInsets();
  const navigation = useRootNavigation();
  const openHelpMenu = useHelpMenu();
  const { logIn, signUp, isExchangingCode } = useSignInButtons();
  const [isGuestPanelOpen, setIsGuestPanelOpen] = useState(false);
  const [isUrlPromptOpen, setIsUrlPromptOpen] = useState(false);
  const [columnHeight, setColumnHeight] = useState(0);
  const columnWidth = isMobile ? '100%' : isLandscape ? '33.3%' : '50%';
  const textScale = useTextScale();
  // On phones in landscape, the help button fits beside the column, so don't reserve space for it above the column.
  const helpHeight = isMobile && isLandscape ? 0 : 48 * textScale;
  // If there is a token, the app may still be fetching the user from their organisation's host, so don't switch to the
  // main site.
  useMainSiteOnFocus({ saveTenantedHost: useSelector(selectToken) !== null });

  return (
    <View className="flex-1">
      <DashboardStatusBar />
      <View className="flex-1" {...getInertProps(isGuestPanelOpen)}>
        {/* Keep `$id` on the image. On a view that contains the text, screen readers would read the label instead of
            the text. */}
        <View className="absolute inset-0 overflow-hidden justify-center">
          <Image
            {...$id('welcome.screen')}
            source={isMobile ? phonePicture : tabletPicture}
            resizeMode="cover"
            className="h-full w-full flip-natural"
            style={isMobile && { minHeight: columnHeight / textHeightRatio }}
          />
        </View>
        <ScrollView
          contentContainerClassName="flex-grow items-center justify-center"
          contentContainerStyle={{ paddingVertical: top + helpHeight + 8 }}
        >
          <View className="absolute end-2" style={{ top: top + 8 }}>
            <TextButton
              title={__('Help')}
              titleVariant="heading-4"
              buttonStyle="highlight"
              onPress={openHelpMenu}
            />
          </View>

          <View
            className="px-6"
            style={{ width: columnWidth, maxWidth: 480 }}
            onLayout={({ nativeEvent }) => setColumnHeight(nativeEvent.layout.height)}
          >
            <AppText variant="heading-1" accessibilityRole="header" className="text-center">
              {__('Howdy, stranger!')}
            </AppText>
            <AppText variant="body-copy" className="mt-1 mb-8 text-center">
              {__('Welcome to Corkel.')}
            </AppText>
            <TextButton
              {...logIn}
              title={__('Log in')}
              buttonStyle="primary"
              testID="login-button"
            />
            <TextButton
              {...signUp}
              title={__('Sign up')}
              buttonStyle="alternative"
              testID="signup-button"
              style={{ marginTop: 12 }}
            />
            <PressableOpacity
              accessibilityRole="button"
              testID="join-wall-button"
              className="mt-4 min-h-11 justify-center"
              onPress={() => setIsGuestPanelOpen(true)}
            >
              <AppText variant="body-sm" className="text-center">
                {__('Join a corkel as a guest')}
              </AppText>
            </PressableOpacity>
          </View>
        </ScrollView>
      </View>

      {isGuestPanelOpen && (
        <ActionPanel
          close={() => setIsGuestPanelOpen(false)}
          buttons={[
            {
              title: __('Scan QR code'),
              image: 'qrcode',
              testID: 'scan-qr-button',
              action: () => navigation.navigate('ScanScreen', { guest: true }),
            },
            {
              title: __('Paste URL'),
              image: 'link',
              testID: 'paste-url-button',
              action: () => setIsUrlPromptOpen(true),
            },
          ]}
        />
      )}
      {isUrlPromptOpen && <EnterUrlModal visible onDismiss={() => setIsUrlPromptOpen(false)} />}
      <SignInProgressOverlay canBeClosed={!isExchangingCode} />
      <OfflineIndicator />
    </View>
  );
}
