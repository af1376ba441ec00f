import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import { useTranslations } from '#/components/text';
import { showMessage } from '#/config/showMessage';

/**
 * Runs one export at a time and shows a message if it fails. An export has failed if it rejects or
 * resolves with false.
 */
export const useExport = () => {
  const t = useTranslations();
  const [isLoading, start] = useAsyncCallback(async (exportPass: () => Promise<unknown>) => {
    const result = await exportPass().catch(() => false);
    if (result === false) void showMessage(t('NATIVE_BOARDING_PASS_EXPORT_FAILED'));
    if (result === 'already-added') void showMessage(t('NATIVE_BOARDING_PASS_IN_WALLET'));
  });
  const run = (exportPass: () => Promise<unknown>) => (isLoading ? undefined : start(exportPass));
  return { isLoading, run };
};
