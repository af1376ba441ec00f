import { PageMessage } from '#/components/page/PageMessage';
import { useTexts } from '#/components/text';

/** Somebody else was faster, or everybody sits at the front already. */
export const SoldOut = () => {
  const t = useTexts();
  return (
    <PageMessage
      icon="SEAT"
      title={t('NATIVE_UPGRADE_SOLD_OUT_TITLE')}
      text={t('NATIVE_UPGRADE_SOLD_OUT_TEXT')}
    />
  );
};
