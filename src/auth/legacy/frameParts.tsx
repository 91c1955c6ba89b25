import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { Keyboard, ScrollView } from 'react-native';
import { useKeyboard } from '@/core/keyboard/KeyboardStateProvider';
import { useTranslation } from '@/i18n/IntlProvider';
import { getDeviceLocale, upperCase } from '@/i18n/locales';
import { isIOS } from '@/platform/device';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import type { TenantRecord } from '@/records/TenantRecord';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { ImIcon } from '@/ui/icons/ImIcon';
import { UIColor } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';
import { Image, Pressable, View } from '@/ui/primitives';
import type { LoginPageProps } from './loginPageTypes';

// Parts that `MobileLoginContainer` and `TabletLoginContainer` share.

export type LoginFrameProps = Pick<LoginPageProps, 'type' | 'tenantData' | 'setScreen'> & {
  titleContent: ReactNode;
  children: ReactNode;
  close: () => void;
};

const linkText = { color: UIColor.subtext, fontSize: 14 };
const boldLinkText = { ...linkText, fontWeight: 'bold' } as const;

export type ScrollingPageProps = {
  /** Whether to keep the scroll position when the keyboard opens or closes. Set this on pages without a text field. */
  noScroll?: boolean;
  children: ReactNode;
};

/** Scrolls to the end when the keyboard opens so that the form stays visible, and back to the top when it closes. */
export function ScrollingPage({ noScroll = false, children }: ScrollingPageProps) {
  const page = useRef<ScrollView>(null);
  const { visible: isKeyboardShown } = useKeyboard();

  function scrollWithKeyboard() {
    if (noScroll) return;
    if (isKeyboardShown) page.current?.scrollToEnd({ animated: true });
    else page.current?.scrollTo({ y: 0, animated: true });
  }
  // `onLayout` can run before `isKeyboardShown` changes, so scroll again after the change.
  const onKeyboardChange = useEffectEvent(scrollWithKeyboard);
  useEffect(() => onKeyboardChange(), [isKeyboardShown]);

  return (
    <KeyboardAvoidingView style={{ flex: 1 }}>
      <ScrollView
        ref={page}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ flexGrow: 1 }}
        onLayout={scrollWithKeyboard}
      >
        {children}
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

export function BackArrow({ close }: { close: () => void }) {
  const { __ } = useTranslation();
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={__('Back')}
      className="p-2 self-start"
      onPress={close}
    >
      <ImIcon name="back_ios" size={22} color={UIColor.subtext} className="rtl:-scale-x-100" />
    </PressableOpacity>
  );
}

type PageTitleProps = Pick<LoginFrameProps, 'tenantData' | 'titleContent'>;

export const PageTitle = ({ tenantData, titleContent }: PageTitleProps) => (
  <Pressable accessible={false} focusable={false} onPress={Keyboard.dismiss}>
    <TenantLogo tenantData={tenantData} />
    {titleContent}
  </Pressable>
);

function TenantLogo({ tenantData }: { tenantData?: TenantRecord }) {
  const logo = tenantData?.assets?.home_logo;
  if (!logo) return null;
  return (
    <View className="w-12 h-12 mb-2 rounded-3xl overflow-hidden bg-[#ffffff]">
      <Image
        aria-hidden
        source={{ uri: logo.replace('http://', 'https://') }}
        className="w-12 h-12"
      />
    </View>
  );
}

/** The text and link below a login page, such as "New to corkel?" and "Sign up". `FooterLink` translates them. */
export type Footer = { leadIn: string; linkWord: string };

export function FooterLink({ leadIn, linkWord, action }: Footer & { action: () => void }) {
  const { __ } = useTranslation();
  return (
    <PressableOpacity accessibilityRole="button" hitSlop={16} onPress={action}>
      <Text style={linkText}>
        {`${__(leadIn)} `}
        <Text style={boldLinkText}>{upperCase(__(linkWord), getDeviceLocale())}</Text>
      </Text>
    </PressableOpacity>
  );
}

/** The link for users whose school or company has its own login page. */
export function OrganisationLink({ action }: { action?: () => void }) {
  const { __ } = useTranslation();
  return (
    <PressableOpacity
      accessibilityRole="button"
      className="self-center items-center"
      onPress={action}
    >
      <Text style={linkText}>{__('Satchelon/Portavel user?')}</Text>
      <Text style={boldLinkText}>{upperCase(__('Log in to your org'), getDeviceLocale())}</Text>
    </PressableOpacity>
  );
}

/**
 * The header's white background. It extends far above the header so that the user sees no other colour when pulling
 * the page down.
 */
export const HeaderBackground = ({ bottom }: { bottom: number }) => (
  <View
    className="absolute inset-x-0"
    style={{ top: -1000, bottom, backgroundColor: UIColor.white }}
  />
);

export const backArrowTop = isIOS ? 0 : 8;
