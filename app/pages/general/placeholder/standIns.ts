import type { ScreenName } from '#/config/ScreenNames';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { UrlsManager } from '#/services/website/UrlsManager';

interface StandIn {
  bar: TranslationKey;
  title: TranslationKey;
  text: TranslationKey;
  /** The page of the web site that does it meanwhile. */
  site?: {
    button: TranslationKey;
    getAddress: (language: string, storefront: string) => string | undefined;
  };
}

const urls = UrlsManager.getInstance();

/** What travellers read on the screens that they reach, and that are not built yet. */
export const standIns: Readonly<Partial<Record<ScreenName, StandIn>>> = {
  HIGHLIGHT_BENEFIT_DETAIL: {
    bar: 'NATIVE_STAND_IN_LOUNGE_BAR',
    title: 'NATIVE_SALON_ALTIVA_BANNER_TITLE',
    text: 'NATIVE_STAND_IN_LOUNGE_TEXT',
    site: { button: 'NATIVE_STAND_IN_LOUNGE_BUTTON', getAddress: urls.resolveRiviDidazoUrl },
  },
};
