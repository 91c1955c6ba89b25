import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
import { isCatalogLoaded, loadCatalog } from './loadCatalog';
import { isLocaleRTL, languageTag, resolve } from './locales';
import { setLocale, createTranslation } from './runtime';

function createIntl(locale: string) {
  const tag = languageTag(locale);
  return {
    translation: createTranslation(locale),
    locale: { rtl: isLocaleRTL(locale), standard: tag, bcp47: tag },
  };
}

const IntlContext = createContext(createIntl('en'));

type IntlProviderProps = { locale: string; children: ReactNode };

/**
 * Provides the app's texts in the selected language. When the language changes, the old texts stay visible until the
 * new ones have loaded.
 */
export function IntlProvider({ locale, children }: IntlProviderProps) {
  const requested = resolve(locale);
  const [shownLocale, setShownLocale] = useState<string>();
  if (shownLocale !== requested && isCatalogLoaded(requested)) setShownLocale(requested);

  useEffect(() => {
    if (isCatalogLoaded(requested)) return;
    let isCurrent = true;
    loadCatalog(requested).then(() => isCurrent && setShownLocale(requested));
    return () => {
      isCurrent = false;
    };
  }, [requested]);

  const intl = useMemo(() => {
    if (!shownLocale) return undefined;
    // Set this before the children render, because some of their texts come from code outside components.
    setLocale(shownLocale);
    return createIntl(shownLocale);
  }, [shownLocale]);

  return intl && <IntlContext.Provider value={intl}>{children}</IntlContext.Provider>;
}

export const useTranslation = () => useContext(IntlContext).translation;
export const useLocale = () => useContext(IntlContext).locale;
