import { useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';

export const usePieceCostFormatter = (legCode: string) => {
  const t = useTranslations();
  return (product?: AncillaryUIModel, paysWithPoints = false): string => {
    const { total, totalLQPoints = 0 } = product?.getCurrency(legCode) ?? {};
    return paysWithPoints
      ? `${MessageFormat.formatPoints(totalLQPoints)} ${t('NATIVE_CHECKIN_FOOTER_ALTIVA_POINTS')}`
      : MessageFormat.formatCurrency(total);
  };
};
