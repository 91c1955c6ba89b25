import { useTranslation } from '@/i18n/IntlProvider';
import { N__ } from '@/i18n/runtime';
import { configuration } from '@/platform/configuration';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { openOutside } from '@/ui/openOutside';
import { type ClassName, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { CompoundText } from '@/ui/text/CompoundText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { useTailwind } from '@/ui/theme/TailwindContainer';

const sentence = N__(
  'By signing up, you agree to our %{termsOfService} and %{privacyPolicy}. You also admit that you are beautiful.',
);

const openTerms = () => openOutside(`https://${configuration.rootHost}/terms`);
const openPrivacy = () => openOutside(`https://${configuration.rootHost}/privacy`);

export function TermAndServicesLink({ className }: { className?: ClassName }) {
  const { __ } = useTranslation();
  const underlined = useTailwind()('underline');
  return (
    <CompoundText
      variant="body-xs"
      className={['text-center', secondaryTextClass, className]}
      phrase={({ __ }) => __(sentence)}
    >
      <CompoundText.Slot param="termsOfService" style={underlined} onPress={openTerms}>
        {__('Terms of Service')}
      </CompoundText.Slot>
      <CompoundText.Slot param="privacyPolicy" style={underlined} onPress={openPrivacy}>
        {__('Privacy Policy')}
      </CompoundText.Slot>
    </CompoundText>
  );
}

/** A version of `TermAndServicesLink` for screen readers, which first read the whole sentence and then each link. */
export function TermAndServicesLinkA11y({ className }: { className?: ClassName }) {
  const { __ } = useTranslation();
  const termsOfService = __('Terms of Service');
  const privacyPolicy = __('Privacy Policy');
  const links: Record<string, { text: string; hint: string; open: () => void }> = {
    termsOfService: {
      text: termsOfService,
      hint: __('Open Terms of Service Webpage'),
      open: openTerms,
    },
    privacyPolicy: {
      text: privacyPolicy,
      hint: __('Open Privacy Policy Webpage'),
      open: openPrivacy,
    },
  };

  return (
    <View className={className}>
      <View
        accessible
        accessibilityLabel={__(sentence, { termsOfService, privacyPolicy })}
        className="absolute inset-0 opacity-[0.01]"
      />
      <View pointerEvents="box-none" className="flex-row-natural flex-wrap justify-center">
        {/* After the split, the placeholders' names are at the odd indexes. Their order depends on the language. */}
        {__(sentence)
          .split(/%?\{(.*?)\}/)
          .map((part, index) => {
            const link = index % 2 ? links[part] : undefined;
            return link ? (
              <PressableOpacity
                key={index}
                accessibilityRole="link"
                accessibilityLabel={link.text}
                accessibilityHint={link.hint}
                onPress={link.open}
              >
                <AppText variant="body-xs" className={['underline', secondaryTextClass]}>
                  {link.text}
                </AppText>
              </PressableOpacity>
            ) : (
              <AppText key={index} aria-hidden variant="body-xs" className={secondaryTextClass}>
                {part}
              </AppText>
            );
          })}
      </View>
    </View>
  );
}
