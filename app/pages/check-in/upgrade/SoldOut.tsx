import { PageMessage } from '#/components/page/PageMessage';
import { useTranslations } from '#/components/text';
import type { CartPNR } from '#/models/cart/CartPNR';

export const SoldOut = ({ cart }: { cart: CartPNR }) => {
  const t = useTranslations();
  return cart.upsellOffers?.getBoughtAncillaries().length ? (
    <PageMessage
      icon="SEAT"
      title={t('NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_SELECTION_SEGMENT_BOUGHT')}
    />
  ) : (
    <PageMessage
      icon="SEAT"
      title={t('NATIVE_UPGRADE_SOLD_OUT_TITLE')}
      text={t('NATIVE_UPGRADE_SOLD_OUT_TEXT')}
    />
  );
};
