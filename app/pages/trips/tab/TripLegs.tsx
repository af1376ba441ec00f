import { Fragment, memo } from 'react';
import { useDispatch } from 'react-redux';

import { useStableCallback } from '#/components/page/useStableCallback';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { useScreenId } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';

import { TripDetailsLoader } from '../shared/TripDetailsLoader';
import { openFlightDetail } from '../shared/openFlightDetail';
import { RemoveTripLink } from '../shared/RemoveTripLink';
import { Inset } from './Inset';
import { LegSeparator } from './LegSeparator';
import { LegSection } from './LegSection';

interface Props {
  pnr: PNRUIModel;
  onRemovingChange: (isRemoving: boolean) => void;
}

export const TripLegs = memo(({ pnr, onRemovingChange }: Props) => {
  const dispatch = useDispatch<AppDispatch>();
  const { pnrCode } = pnr;
  const legs = pnr.getAllLegs();
  const componentId = useScreenId();

  const openDetail = useStableCallback((leg: BookedLegUIModel) =>
    dispatch(openFlightDetail({ componentId, pnrCode, leg })),
  );
  return (
    <>
      <TripDetailsLoader Wrapper={Inset} pnrCode={pnrCode} />
      {legs.map((leg, legIndex) => (
        <Fragment key={leg.legCode}>
          {legIndex > 0 && <LegSeparator legs={legs} legIndex={legIndex} />}
          <LegSection leg={leg} onOpenDetail={openDetail} pnr={pnr} />
        </Fragment>
      ))}
      <RemoveTripLink pnr={pnr} onRemovingChange={onRemovingChange} />
    </>
  );
});
