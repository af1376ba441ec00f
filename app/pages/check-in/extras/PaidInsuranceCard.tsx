import { Text, useTranslations } from '#/components/text';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getInsuranceTitle } from '#/models/cart/getInsuranceTitle';

import { getStatusImagePath } from '../shared/insurance/coverageStatus';
import { getPaidInsuranceTypes } from '../shared/insurance/travelInsurance';
import { ExtraCardLayout } from './ExtraCardLayout';

/** Shows who has travel insurance if this page doesn't sell any, and how to use or cancel it. */
export const PaidInsuranceCard = ({ cart }: { cart: CartPNR }) => {
  const t = useTranslations();
  const insured = cart.travelerInfo
    .toArray()
    .map((traveler) => ({
      name: traveler.getTravelerName(),
      types: getPaidInsuranceTypes(traveler),
    }))
    .filter(({ types }) => types.length > 0);
  const titles = new Set(insured.map(({ types }) => getInsuranceTitle(types)));
  return [...titles].map((title) => (
    <ExtraCardLayout
      key={title}
      product={{
        headline: t(title),
        subtitle: insured
          .filter(({ types }) => getInsuranceTitle(types) === title)
          .map(({ name }) => name)
          .join(', '),
        backgroundImage: getStatusImagePath('ALL'),
      }}
      status={t('NATIVE_BOOKING_TRAVELER_INSURANCE_PAID')}
    >
      <Text>{t('NATIVE_PI_DETAIL_DESC')}</Text>
    </ExtraCardLayout>
  ));
};
