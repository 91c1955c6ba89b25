import { useTranslation } from '@/i18n/IntlProvider';

/** The titles of the menu's entries, which also head the pages that they open. */
export function useMiscOptions() {
  const { __ } = useTranslation();
  return { help: __('Help'), accessibility: __('Accessibility'), language: __('Language') };
}
