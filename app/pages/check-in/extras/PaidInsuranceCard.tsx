import { Text, useTranslations } from '#/components/text';
import type { CartPNR } from '#/models/cart/CartPNR';

import { getStatusImagePath } from '../shared/insurance/coverageStatus';
import { hasPaidInsurance } from '../shared/insurance/travelInsurance';
import { ExtraCardLayout } from './ExtraCardLayout';

/** Shows who has travel insurance if this page doesn't sell any, and how to use or cancel it. */
export const PaidInsuranceCard = ({ cart }: { cart: CartPNR }) => {
  const t = useTranslations();
  const insured = cart.travelerInfo.filter(hasPaidInsurance);
  if (insured.isEmpty()) return null;
  return (
    <ExtraCardLayout
      product={{
        headline: t('NATIVE_BOOKING_TRAVELER_INSURANCE_TITLE'),
        subtitle: insured.map((traveler) => traveler.getTravelerName()).join(', '),
        backgroundImage: getStatusImagePath('ALL'),
      }}
      status={t('NATIVE_BOOKING_TRAVELER_INSURANCE_PAID')}
    >
      <Text>{t('NATIVE_PI_DETAIL_DESC')}</Text>
    </ExtraCardLayout>
  );
};
