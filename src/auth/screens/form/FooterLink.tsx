import { Keyboard } from 'react-native';
import { useKeyboard } from '@/core/keyboard/KeyboardStateProvider';
import { useOrientation } from '@/core/layout/useLayout';
import { Type } from '@/core/navigation/authScreens';
import { navigate } from '@/core/navigation/service';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import { useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { type ClassName, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { useIsTypingInLandscape } from './useIsTypingInLandscape';

type FooterLinkProps = {
  leadingText: string;
  linkText: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  className?: ClassName;
  onPress: () => void;
};

export const FooterLink = ({
  leadingText,
  linkText,
  accessibilityLabel = linkText,
  accessibilityHint,
  className,
  onPress,
}: FooterLinkProps) => (
  <View className={['flex-row-natural flex-wrap gap-x-1 sm:justify-center', className]}>
    <AppText aria-hidden variant="body-sm" className={secondaryTextClass}>
      {leadingText}
    </AppText>
    <PressableOpacity
      accessibilityRole="link"
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={accessibilityHint}
      hitSlop={8}
      className="border-b-2 border-dark-text-200 dark:border-light-text-200"
      onPress={onPress}
    >
      <AppText variant="body-sm-bold" className={secondaryTextClass}>
        {linkText}
      </AppText>
    </PressableOpacity>
  </View>
);

export function ForgotPasswordFooter({ loginEmail }: { loginEmail: string }) {
  const { __ } = useTranslation();
  return (
    <FooterLink
      leadingText={__('Forgot password?')}
      linkText={__('Reset')}
      accessibilityLabel={__('Forgot Password')}
      accessibilityHint={__('Navigate to Forgot Password')}
      className={[useIsTypingInLandscape() && 'lg:hidden']}
      onPress={() => {
        Keyboard.dismiss();
        navigate('LegacyLoginScreen', { forgotPasswordEmail: loginEmail, type: Type.FORGOT });
      }}
    />
  );
}

export function SatchelonFooter() {
  const { __ } = useTranslation();
  const { visible: isKeyboardShown } = useKeyboard();
  const isLandscape = useOrientation() === 'landscape';
  const isFocused = useIsScreenFocused();
  return (
    <FooterLink
      leadingText={__('Satchelon or Portavel user?')}
      linkText={__('Log in here')}
      accessibilityLabel={__('Satchelon and Portavel')}
      accessibilityHint={__('Log in with your Satchelon or Portavel account.')}
      className={[isKeyboardShown && (isLandscape || isFocused) && 'lg:hidden']}
      onPress={() => {
        Keyboard.dismiss();
        navigate('SatchelonDomainScreen');
      }}
    />
  );
}

export function LoginFooterLink() {
  const { __ } = useTranslation();
  return (
    <FooterLink
      leadingText={__('Already a member?')}
      linkText={__('Log in')}
      className={[useIsTypingInLandscape() && 'lg:hidden']}
      onPress={() => navigate('LoginEmailScreen', { loginMode: 'auth' })}
    />
  );
}
