import { type ReactNode, useState } from 'react';

import { Agreement } from '#/components/form/Agreement';
import { useTexts } from '#/components/text';
import { getLegalPage } from '#/services/website/legalPage';
import { useConfig } from '#/store/storeHooks';

interface Props {
  /** Draws the button, and the box above it. */
  children: (terms: { areAccepted: boolean; box: ReactNode }) => ReactNode;
}

/** The terms that are accepted before every payment. The page beside them stays as it is meanwhile. */
export const Terms = ({ children }: Props) => {
  const t = useTexts();
  const { language, storefront } = useConfig();
  const [areAccepted, setAccepted] = useState(false);
  return children({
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
  });
};
