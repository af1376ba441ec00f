import { Notice } from '#/components/page/Notice';
import { LiveRegion, Text, useTranslations } from '#/components/text';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { canAddDetails } from '#/models/trips/legOptions';
import { needsWheelchair } from '#/models/trips/restrictedServices';

import { useAirportAdvice } from './useAirportAdvice';

export const WheelchairDisclaimer = ({ leg }: { leg: BookedLegUIModel }) => {
  const t = useTranslations();
  const advice = useAirportAdvice(leg, 'meetStaff');
  return <Text>{`${t('NATIVE_CKN_APP_SSWHEELCHAIR_DISCLAIMER')} ${advice}`}</Text>;
};

interface Props {
  leg: BookedLegUIModel;
  travelers: Iterable<BookedTraveler>;
}

export const WheelchairNotice = ({ leg, travelers }: Props) => {
  const t = useTranslations();
  const counterAdvice = useAirportAdvice(leg, 'meetStaff');
  // At a connection, the travelers no longer go to the counter.
  const advice = canAddDetails(leg) ? counterAdvice : '';
  if (leg.needsRebooking || ![...travelers].some(needsWheelchair)) return null;
  const service = t('NATIVE_CKN_APP_SSWHEELCHAIR_IMPORTANTININFO');
  return (
    <LiveRegion role="status" message={`${advice} ${service}`.trim()}>
      <Notice image="WHEEL_CHAIR" title={advice}>
        {service}
      </Notice>
    </LiveRegion>
  );
};
