import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Type } from '@/core/navigation/authScreens';
import { N__ } from '@/i18n/runtime';
import { isIOS } from '@/platform/device';
import { UIColor, UISize } from '@/ui/legacy/styles';
import { View } from '@/ui/primitives';
import {
  BackArrow,
  backArrowTop,
  type Footer,
  FooterLink,
  HeaderBackground,
  type LoginFrameProps,
  OrganisationLink,
  PageTitle,
  ScrollingPage,
} from './frameParts';

type TabletLoginContainerProps = LoginFrameProps & { openTenantScreen?: () => void };

const loginFooter: Footer = {
  leadIn: N__('Already have an account?'),
  linkWord: N__('Log in here'),
};
const signupFooter: Footer = { leadIn: N__('New to corkel?'), linkWord: N__('Sign up') };

const footers: Partial<Record<Type, Footer>> = {
  [Type.SERVICE_LOGIN]: signupFooter,
  [Type.CORKEL_LOGIN]: signupFooter,
  [Type.SERVICE_SIGNUP]: loginFooter,
  [Type.CORKEL_SIGNUP]: loginFooter,
};

export function TabletLoginContainer({
  type,
  tenantData,
  titleContent,
  children,
  close,
  setScreen,
  openTenantScreen,
}: TabletLoginContainerProps) {
  const { width, height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const headerHeight = width > height ? Math.floor((height - (isIOS ? 24 : 0)) * 0.3333) : 240;
  const footer = tenantData ? undefined : footers[type];

  return (
    <View className="flex-1" style={{ backgroundColor: UIColor.background.gray }}>
      <ScrollingPage>
        <View
          className="flex-row-natural pb-5"
          style={{ height: headerHeight, backgroundColor: UIColor.white }}
        >
          <HeaderBackground bottom={100} />
          <View className="absolute start-1" style={{ top: backArrowTop }}>
            <BackArrow close={close} />
          </View>
          {/* This spacer is as tall as the header and covers the back button, so it must let touches through. */}
          <View pointerEvents="none" style={{ width: width < 768 ? 24 : (width - 720) / 2 }} />
          <View pointerEvents="box-none" className="w-1/2 justify-end">
            <PageTitle tenantData={tenantData} titleContent={titleContent} />
          </View>
          {footer && (
            <View
              className="absolute top-0 end-2 p-2"
              style={{ paddingBottom: 16 + UISize.iPhoneXBot }}
            >
              <FooterLink {...footer} action={setScreen} />
            </View>
          )}
        </View>
        {children}
        {type === Type.SERVICE_LOGIN && !tenantData && (
          <View className="mt-16">
            <OrganisationLink action={openTenantScreen} />
          </View>
        )}
        <View style={{ height: 32 + bottom }} />
      </ScrollingPage>
    </View>
  );
}
