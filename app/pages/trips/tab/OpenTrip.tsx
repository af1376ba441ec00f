import { memo } from 'react';
import { useDispatch } from 'react-redux';

import type { CallingScreen } from '#/flows/engine/Page';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { AppDispatch } from '#/store/asyncActions';

import { openFlightDetail } from '../shared/openFlightDetail';
import { RemoveTripLink } from '../shared/RemoveTripLink';
import { useOpenedTrip } from '../shared/useOpenedTrip';
import { Inset } from './Inset';
import { LegSection } from './LegSection';

interface Props {
  screen: CallingScreen;
  pnr: PNRUIModel;
  onRemoving: (isRemoving: boolean) => void;
}

/** The legs of a trip, with all that can be done for them. */
export const OpenTrip = memo(({ screen, pnr, onRemoving }: Props) => {
  const dispatch = useDispatch<AppDispatch>();
  const { pnrCode } = pnr;
  const { componentId } = screen.props;

  const failure = useOpenedTrip(pnrCode);

  const openDetail = (leg: BookedLegUIModel) =>
    dispatch(openFlightDetail({ componentId, pnrCode, leg }));
  return (
    <>
      {failure && <Inset>{failure}</Inset>}
      {pnr.getAllLegs().map((leg) => (
        <LegSection key={leg.legCode} leg={leg} onDetail={openDetail} pnr={pnr} screen={screen} />
      ))}
      <RemoveTripLink pnr={pnr} onWork={onRemoving} />
    </>
  );
});
