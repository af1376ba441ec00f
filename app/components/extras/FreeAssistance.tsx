import { Text, useTranslations } from '#/components/text';
import { ancillaryTypes } from '#/models/cart/ancillaryTypes';

/** Says on the card of the paid airport assistance that wheelchairs and similar help are free. */
export const FreeAssistance = ({ type }: { type?: string | null }) => {
  const t = useTranslations();
  return type === ancillaryTypes.QVK ? <Text>{t('NATIVE_EXTRAS_FREE_ASSISTANCE')}</Text> : null;
};
