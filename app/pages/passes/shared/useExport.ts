import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import { useTranslations } from '#/components/text';
import { showMessage } from '#/config/showMessage';

/**
 * Takes a pass out of the app, one way at a time. The work answers false, or rejects, when it could not, and 'known'
 * where the pass was there already: both are told over the page.
 */
export const useExport = () => {
  const t = useTranslations();
  const [isLoading, start] = useAsyncCallback(async (work: () => Promise<unknown>) => {
    const outcome = await work().catch(() => false);
    if (outcome === false) void showMessage(t('NATIVE_BOARDING_PASS_EXPORT_FAILED'));
    if (outcome === 'known') void showMessage(t('NATIVE_BOARDING_PASS_IN_WALLET'));
  });
  const run = (work: () => Promise<unknown>) => (isLoading ? undefined : start(work));
  return { isLoading, run };
};
