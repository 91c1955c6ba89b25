import { useContext } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Type } from '@/core/navigation/authScreens';
import { Settings } from '@/core/Settings';
import { N__ } from '@/i18n/runtime';
import { UIColor } from '@/ui/legacy/styles';
import { View } from '@/ui/primitives';
import {
  BackArrow,
  backArrowTop,
  type Footer,
  FooterLink,
  HeaderBackground,
  type LoginFrameProps,
  PageTitle,
  ScrollingPage,
  type ScrollingPageProps,
} from './frameParts';
import { LoginMode, LoginModeContext } from './LoginModeContext';

type MobileLoginContainerProps = LoginFrameProps &
  Pick<ScrollingPageProps, 'noScroll'> & { testID?: string };

const footers: Partial<Record<Type, Footer>> = {
  [Type.SERVICE_LOGIN]: { leadIn: N__('New to corkel?'), linkWord: N__('Sign up') },
  [Type.SERVICE_SIGNUP]: { leadIn: N__('Already have an account?'), linkWord: N__('Log in') },
};

export function MobileLoginContainer({
  type,
  tenantData,
  titleContent,
  children,
  close,
  setScreen,
  noScroll,
  testID,
}: MobileLoginContainerProps) {
  const { bottom } = useSafeAreaInsets();
  const isSigningIn = useContext(LoginModeContext) === LoginMode.Auth;
  const footer = tenantData ? undefined : footers[type];

  return (
    <View testID={testID} className="flex-1" style={{ backgroundColor: UIColor.background.gray }}>
      <ScrollingPage noScroll={noScroll}>
        <View className="pb-4" style={{ backgroundColor: UIColor.white }}>
          <HeaderBackground bottom={60} />
          <View className="flex-row-natural ms-2" style={{ marginTop: backArrowTop }}>
            <BackArrow close={close} />
          </View>
          <View className="mt-2 mx-6">
            <PageTitle tenantData={tenantData} titleContent={titleContent} />
          </View>
        </View>
        <View className={['pt-4', Settings.isSmallPhone() ? '' : 'px-4']}>{children}</View>
        {isSigningIn && (
          <View className="flex-1 items-center justify-end" style={{ paddingBottom: 16 + bottom }}>
            {footer && <FooterLink {...footer} action={setScreen} />}
          </View>
        )}
      </ScrollingPage>
    </View>
  );
}
