import { type ReactNode, useState } from 'react';

import { Agreement } from '#/components/form/Agreement';
import { useTexts } from '#/components/text';
import { getLegalPage } from '#/services/website/legalPage';
import { useConfig } from '#/store/storeHooks';

export interface Terms {
  areAccepted: boolean;
  /** Where they are accepted: in the open way to pay, or above the button where nothing is due. */
  box: ReactNode;
}

/** The terms that are accepted before every payment, whichever way it is made. */
export const useTerms = (): Terms => {
  const t = useTexts();
  const market = useConfig();
  const [areAccepted, setAccepted] = useState(false);
  return {
    areAccepted,
    box: (
      <Agreement
        text={t('NATIVE_CHECKOUT_ACCEPT_TERMS_CONDITIONS', {
          uri: getLegalPage(market),
        })}
        isAccepted={areAccepted}
        onPress={() => setAccepted(!areAccepted)}
      />
    ),
  };
};
