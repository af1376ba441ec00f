import { useSelector } from 'react-redux';

import Markdown from '#/components/content/markdown/Markdown';
import { useTranslations } from '#/components/text';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { RootState } from '#/store/asyncActions';
import { getTripSummary } from '#/store/trips/tripSelectors';

export const HoldPaymentNotice = ({ pnr }: { pnr: PNRUIModel }) => {
  const t = useTranslations();
  const trip = useSelector((state: RootState) => getTripSummary(state, pnr));
  const tripType = trip.isMultiCity ? 'MC' : trip.isRoundTrip ? 'RT' : 'OW';
  const text = t(`NATIVE_PAYMENT_ON_HOLD_${tripType}`, {
    varOneText: trip.departureCity,
    VarTwoTex: trip.arrivalCity,
    varThreeText: trip.departureDate,
    varFourText: trip.returnDate,
  });
  // A one-way trip has no day of return. If the text emphasizes it, only the asterisks are left.
  return <Markdown>{text.replace('****', '')}</Markdown>;
};
