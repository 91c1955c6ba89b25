import { useTranslation } from '@/i18n/IntlProvider';

/** Returns the titles of the menu entries, which are also the titles of the pages they open. */
export function useMiscOptions() {
  const { __ } = useTranslation();
  return { help: __('Help'), accessibility: __('Accessibility'), language: __('Language') };
}
