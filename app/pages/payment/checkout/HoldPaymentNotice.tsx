import { useSelector } from 'react-redux';

import Markdown from '#/components/content/markdown/Markdown';
import { useTranslations } from '#/components/text';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { RootState } from '#/store/asyncActions';
import { getTripSummary } from '#/store/trips/tripSelectors';

export const HoldPaymentNotice = ({ pnr }: { pnr: PNRUIModel }) => {
  const t = useTranslations();
  const trip = useSelector((state: RootState) => getTripSummary(state, pnr));
  const names = {
    varOneText: trip.departureCity,
    VarTwoTex: trip.arrivalCity,
    varThreeText: trip.departureDate,
    varFourText: trip.returnDate,
  };
  if (trip.isMultiCity) return <Markdown>{t('NATIVE_PAYMENT_ON_HOLD_MC', names)}</Markdown>;
  // A one-way trip has no day of return. If the text emphasizes it, only the asterisks are left.
  return (
    <Markdown>
      {t(
        trip.isRoundTrip ? 'NATIVE_PAYMENT_ON_HOLD_RT' : 'NATIVE_PAYMENT_ON_HOLD_OW',
        names,
      ).replace('****', '')}
    </Markdown>
  );
};
