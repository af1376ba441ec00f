import { useSelector } from 'react-redux';

import { useLoad } from '#/components/page/useLoad';
import { waitForPaint } from '#/platform/idle';
import { BenefitsCmsService } from '#/services/content/fareContent';
import { type FareTypeBenefits, toFareTypeBenefits } from '#/services/content/fareTypeBenefits';
import type { RootState } from '#/store/asyncActions';
import { getSearchForm } from '#/store/booking/bookingSearch';
import { getLanguage } from '#/store/sessionSelectors';

/** Links, promotions and the nearest airport fill in airports without their country. */
const getCountry = (field: 'origin' | 'destination') => (state: RootState) => {
  const airport = getSearchForm(state)[field];
  return airport ? state.airport.airportsMapModel.getAirportCountryByCode(airport.code) : undefined;
};

export const useFareTypeBenefits = (): FareTypeBenefits | undefined => {
  const language = useSelector(getLanguage);
  const from = useSelector(getCountry('origin'));
  const to = useSelector(getCountry('destination'));
  const market = useSelector(({ booking }: RootState) => booking.detailedFares?.market);
  const region = useSelector(({ booking }: RootState) => booking.detailedFares?.regionCode);
  const { data } = useLoad([market, region, language, from, to].join(), async () => {
    await waitForPaint();
    return toFareTypeBenefits(
      await BenefitsCmsService.retrieveFareBenefits(market ?? '', region ?? '', language),
      { from, to, language },
    );
  });
  return data;
};
