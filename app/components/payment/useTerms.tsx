import { type ReactNode, useState } from 'react';

import { AgreementCheckbox } from '#/components/form/AgreementCheckbox';
import { useTranslations } from '#/components/text';
import { getLegalPage } from '#/services/website/legalPage';
import { useConfig } from '#/store/storeHooks';

export interface Terms {
  areAccepted: boolean;
  checkbox: ReactNode;
}

export const useTerms = (): Terms => {
  const t = useTranslations();
  const market = useConfig();
  const [areAccepted, setAreAccepted] = useState(false);
  return {
    areAccepted,
    checkbox: (
      <AgreementCheckbox
        text={t('NATIVE_CHECKOUT_ACCEPT_TERMS_CONDITIONS', {
          uri: getLegalPage(market),
        })}
        isAccepted={areAccepted}
        onPress={() => setAreAccepted(!areAccepted)}
      />
    ),
  };
};
