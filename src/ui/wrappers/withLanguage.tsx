import type { ComponentType } from 'react';

import type { Language } from '../../i18n/languages';
import { useLanguage } from '../../i18n/useLanguage';

export type WithLanguageProps = { language: Language };

/** Passes the interface language to a class component. */
export const withLanguage = <Props extends object>(
  WrappedView: ComponentType<Props & WithLanguageProps>,
) =>
  function ViewWithLanguage(props: Props) {
    const { language } = useLanguage();
    return <WrappedView {...props} language={language} />;
  };
