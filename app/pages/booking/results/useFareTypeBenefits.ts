import { useSelector } from 'react-redux';

import { useLoad } from '#/components/page/useLoad';
import { waitForPaint } from '#/platform/idle';
import { BenefitsCmsService } from '#/services/content/fareContent';
import { type FareTypeBenefits, toFareTypeBenefits } from '#/services/content/fareTypeBenefits';
import type { RootState } from '#/store/asyncActions';
import { getSearchForm } from '#/store/bookingSearch';
import { getLanguage } from '#/store/sessionSelectors';

/** Links, promotions and the nearest airport put an airport into the search without its country. */
const getCountry = (end: 'origin' | 'destination') => (state: RootState) => {
  const searched = getSearchForm(state)[end];
  return searched
    ? state.airport.airportsMapModel.getAirportCountryByCode(searched.code)
    : undefined;
};

/** What each fare of the search has and lacks. It joins the flights when it comes, or never. */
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
