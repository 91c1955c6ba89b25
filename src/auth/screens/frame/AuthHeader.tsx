import { useState } from 'react';
import { useFormFactor } from '@/core/layout/useLayout';
import type { LoginMode } from '@/core/navigation/routes';
import { goBack, navigate } from '@/core/navigation/service';
import { useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { resolveHitSlop } from '@/ui/buttons/tappableArea';
import { Icon } from '@/ui/icons/Icon';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { MiscPopover } from '../menu/MiscPopover';
import { MiscVerticalDrawer } from '../menu/MiscVerticalDrawer';
import { BackButton } from './BackButton';

type AuthHeaderProps = { loginMode?: LoginMode; showSignup: boolean; showMisc: boolean };

export const AuthHeader = ({ loginMode, showSignup, showMisc }: AuthHeaderProps) => (
  <View className="flex-row-natural min-h-14 px-6 items-center justify-between">
    <BackButton onPress={goBack} />
    <View className="flex-row-natural items-center gap-x-4">
      {showSignup && loginMode !== 'accountDeletion' && <SignupLink />}
      <MoreMenu showMisc={showMisc} />
    </View>
  </View>
);

function SignupLink() {
  const { __ } = useTranslation();
  return (
    <PressableOpacity
      accessibilityRole="link"
      accessibilityLabel={__('Sign up')}
      accessibilityHint={__('Navigate to Sign up.')}
      hitSlop={resolveHitSlop({ height: 20 })}
      onPress={() => navigate('SignupEmailScreen', {})}
    >
      <AppText variant="body-sm-bold" className={secondaryTextClass}>
        {__('Sign up')}
      </AppText>
    </PressableOpacity>
  );
}

function MoreMenu({ showMisc }: { showMisc: boolean }) {
  const isPhone = useFormFactor() === 'mobile';
  const [isOpen, setIsOpen] = useState(false);
  const moreButton = <MoreButton onPress={() => setIsOpen(true)} />;

  if (!isPhone) {
    return (
      <MiscPopover popoverVisible={isOpen} setPopoverVisible={setIsOpen}>
        {moreButton}
      </MiscPopover>
    );
  }
  if (!showMisc) return null;
  return (
    <>
      {moreButton}
      <MiscVerticalDrawer loginDrawerShown={isOpen} setLoginDrawerShown={setIsOpen} />
    </>
  );
}

function MoreButton({ onPress }: { onPress: () => void }) {
  const { __ } = useTranslation();
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={__('More')}
      accessibilityHint={__('Open Help, Language, and Accessibility menu.')}
      hitSlop={resolveHitSlop({ height: 24 })}
      className="flip-natural"
      onPress={onPress}
    >
      <Icon name="more_vertical" size={24} className={secondaryTextClass} />
    </PressableOpacity>
  );
}
