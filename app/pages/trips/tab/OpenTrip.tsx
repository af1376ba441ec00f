import { memo } from 'react';
import { useDispatch } from 'react-redux';

import { useStableCallback } from '#/components/form/useStableCallback';
import type { CallingScreen } from '#/flows/engine/Page';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { AppDispatch } from '#/store/asyncActions';

import { OpenedTrip } from '../shared/OpenedTrip';
import { openFlightDetail } from '../shared/openFlightDetail';
import { RemoveTripLink } from '../shared/RemoveTripLink';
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

  const openDetail = useStableCallback((leg: BookedLegUIModel) =>
    dispatch(openFlightDetail({ componentId, pnrCode, leg })),
  );
  return (
    <>
      <OpenedTrip Frame={Inset} pnrCode={pnrCode} />
      {pnr.getAllLegs().map((leg) => (
        <LegSection key={leg.legCode} leg={leg} onDetail={openDetail} pnr={pnr} screen={screen} />
      ))}
      <RemoveTripLink pnr={pnr} onWork={onRemoving} />
    </>
  );
});
