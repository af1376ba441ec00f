import { Fragment, memo } from 'react';
import { useDispatch } from 'react-redux';

import { useStableCallback } from '#/components/page/useStableCallback';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { useScreenId } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';

import { OpenedTrip } from '../shared/OpenedTrip';
import { openFlightDetail } from '../shared/openFlightDetail';
import { RemoveTripLink } from '../shared/RemoveTripLink';
import { Inset } from './Inset';
import { LegNumber } from './LegNumber';
import { LegSection } from './LegSection';

interface Props {
  pnr: PNRUIModel;
  onRemoving: (isRemoving: boolean) => void;
}

/** The legs of a trip, with all that can be done for them. */
export const OpenTrip = memo(({ pnr, onRemoving }: Props) => {
  const dispatch = useDispatch<AppDispatch>();
  const { pnrCode } = pnr;
  const legs = pnr.getAllLegs();
  const componentId = useScreenId();

  const openDetail = useStableCallback((leg: BookedLegUIModel) =>
    dispatch(openFlightDetail({ componentId, pnrCode, leg })),
  );
  return (
    <>
      <OpenedTrip Frame={Inset} pnrCode={pnrCode} />
      {legs.map((leg, place) => (
        <Fragment key={leg.legCode}>
          {place > 0 && <LegNumber legs={legs} place={place} />}
          <LegSection leg={leg} onDetail={openDetail} pnr={pnr} />
        </Fragment>
      ))}
      <RemoveTripLink pnr={pnr} onWork={onRemoving} />
    </>
  );
});
