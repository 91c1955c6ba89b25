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
import type { LoginPageProps } from './pageKinds';

// What the frames for phones and tablets have in common.

export type LoginFrameProps = Pick<LoginPageProps, 'type' | 'tenantData' | 'setScreen'> & {
  titleContent: ReactNode;
  children: ReactNode;
  close: () => void;
};

const linkText = { color: UIColor.subtext, fontSize: 14 };
const boldLinkText = { ...linkText, fontWeight: 'bold' } as const;

type ScrollingPageProps = {
  /** For a page without a field, which the keyboard does not concern. */
  isStill?: boolean;
  children: ReactNode;
};

/** While somebody types, the end of the page stands above the keyboard; afterwards its top is back. */
export function ScrollingPage({ isStill = false, children }: ScrollingPageProps) {
  const page = useRef<ScrollView>(null);
  const { visible: isKeyboardShown } = useKeyboard();

  function follow() {
    if (isStill) return;
    if (isKeyboardShown) page.current?.scrollToEnd({ animated: true });
    else page.current?.scrollTo({ y: 0, animated: true });
  }
  // The page may have its new height before it hears of the keyboard.
  const followKeyboard = useEffectEvent(follow);
  useEffect(() => followKeyboard(), [isKeyboardShown]);

  return (
    <KeyboardAvoidingView style={{ flex: 1 }}>
      <ScrollView
        ref={page}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ flexGrow: 1 }}
        onLayout={follow}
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

/** A tap on it puts the keyboard away. */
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

/** A question and the word that leads to the other page, both still in English. */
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

/** For people whose school or company has a sign-in page of its own. */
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

/** White behind the header and far above it, so that a page pulled down shows no other colour there. */
export const HeaderGround = ({ bottom }: { bottom: number }) => (
  <View
    className="absolute inset-x-0"
    style={{ top: -1000, bottom, backgroundColor: UIColor.white }}
  />
);

export const arrowTop = isIOS ? 0 : 8;
