import { useTranslation } from '@/i18n/IntlProvider';
import { N__ } from '@/i18n/runtime';

/** The service expects the keys, and users see the values. */
const categoryTexts = {
  'Account / Login': N__('Account / Login'),
  Billing: N__('Billing'),
  'Bug report': N__('Bug Report'),
  Feedback: N__('Feedback'),
  'Report a corkel': N__('Report a corkel'),
  'Request a quote': N__('Request a quote'),
  Others: N__('Others'),
};

export type ContactSupportCategory = keyof typeof categoryTexts;
export const allContactSupportCategories = Object.keys(categoryTexts) as ContactSupportCategory[];

export function useContactSupportCategoryDisplayString() {
  const { __ } = useTranslation();
  return (category: ContactSupportCategory) => __(categoryTexts[category]);
}
