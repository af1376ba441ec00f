import { useState } from 'react';

import { useWork } from '#/components/controls/touchable/useWork';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';

/**
 * Takes a pass out of the app, one way at a time. The work answers false, or rejects, when it could not, and 'known'
 * where the pass was there already: `notice` tells both.
 */
export const useExport = () => {
  const t = useTexts();
  const [outcome, setOutcome] = useState<unknown>();
  const [isWorking, start] = useWork(async (work: () => Promise<unknown>) => {
    setOutcome(undefined);
    setOutcome(await work().catch(() => false));
  });
  const run = (work: () => Promise<unknown>) => (isWorking ? undefined : start(work));
  const notice =
    outcome === false ? (
      <Notice kind="failure">{t('NATIVE_BOARDING_PASS_EXPORT_FAILED')}</Notice>
    ) : outcome === 'known' ? (
      <Notice kind="good">{t('NATIVE_BOARDING_PASS_IN_WALLET')}</Notice>
    ) : null;
  return { isWorking, notice, run };
};
