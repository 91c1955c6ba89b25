import { Type } from '@/core/navigation/authScreens';
import { useTranslation } from '@/i18n/IntlProvider';
import { UIColor } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';
import type { LoginPageProps } from './loginPageTypes';

export const PageHeading = ({ title, detail }: { title: string; detail?: string }) => (
  <>
    <Text
      accessibilityRole="header"
      style={{ color: UIColor.black, fontWeight: 'bold', fontSize: 34, lineHeight: 36 }}
    >
      {title}
    </Text>
    {detail && (
      <Text style={{ color: UIColor.subtext, fontSize: 14, lineHeight: 18 }}>{detail}</Text>
    )}
  </>
);

export function useWelcomeText({ type, tenantData }: Pick<LoginPageProps, 'type' | 'tenantData'>) {
  const { __ } = useTranslation();
  if (type === Type.SERVICE_SIGNUP) return __('You belong here.');
  if (tenantData?.name) return __('Log in to %{tenant}', { tenant: tenantData.name });
  return __('Welcome back to where you belong.');
}
