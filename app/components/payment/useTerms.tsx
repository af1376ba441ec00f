import { useState } from 'react';

import { Agreement } from '#/components/form/Agreement';
import { useTexts } from '#/components/text';
import { getLegalPage } from '#/services/website/legalPage';
import { useConfig } from '#/store/storeHooks';

/** The terms that are accepted before every payment. The box belongs above its button. */
export const useTerms = () => {
  const t = useTexts();
  const { language, storefront } = useConfig();
  const [areAccepted, setAccepted] = useState(false);
  return {
    areAccepted,
    box: (
      <Agreement
        text={t('NATIVE_CHECKOUT_ACCEPT_TERMS_CONDITIONS', {
          uri: getLegalPage(language, storefront),
        })}
        isAccepted={areAccepted}
        onPress={() => setAccepted(!areAccepted)}
      />
    ),
  };
};
