import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
import { isCatalogLoaded, loadCatalog } from './loadCatalog';
import { isLocaleRTL, languageTag, resolve } from './locales';
import { setLocale, translationOf } from './runtime';

function intlOf(locale: string) {
  const tag = languageTag(locale);
  return {
    translation: translationOf(locale),
    locale: { rtl: isLocaleRTL(locale), standard: tag, bcp47: tag },
  };
}

const IntlContext = createContext(intlOf('en'));

type IntlProviderProps = { locale: string; children: ReactNode };

/** Shows the app in a language. After a change the old one stays until the new texts have arrived. */
export function IntlProvider({ locale, children }: IntlProviderProps) {
  const wanted = resolve(locale);
  const [shown, setShown] = useState<string>();
  if (shown !== wanted && isCatalogLoaded(wanted)) setShown(wanted);

  useEffect(() => {
    if (isCatalogLoaded(wanted)) return;
    let isWanted = true;
    loadCatalog(wanted).then(() => isWanted && setShown(wanted));
    return () => {
      isWanted = false;
    };
  }, [wanted]);

  const intl = useMemo(() => {
    if (!shown) return undefined;
    // Before the children render: part of their texts comes from outside the views.
    setLocale(shown);
    return intlOf(shown);
  }, [shown]);

  return intl && <IntlContext.Provider value={intl}>{children}</IntlContext.Provider>;
}

export const useTranslation = () => useContext(IntlContext).translation;
export const useLocale = () => useContext(IntlContext).locale;
