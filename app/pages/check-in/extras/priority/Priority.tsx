import { useEffect } from 'react';
import { useSelector } from 'react-redux';

import { isManageBooking } from '#/config/flowTypes';
import type { Flow } from '#/flows/engine/Flow';
import { FlowNames } from '#/flows/FlowNames';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { shouldShowSsrPTBBMessage } from '#/models/trips/restrictedServices';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { getStorefrontSsrPtbbFlag } from '#/store/trips/tripStatus';

import { PaidPriority } from './PaidPriority';
import { PriorityCard, type PriorityCardProps } from './PriorityCard';
import { trackPriorityImpression } from './priorityTracking';

interface Props extends PriorityCardProps {
  flow: Flow;
  leg: BookedLegUIModel;
}

/** Sells priority boarding in manage booking. Check-in only shows that it is paid. */
export const Priority = ({ flow, leg, ...card }: Props) => {
  const trackImpression = useEffectEvent(() =>
    trackPriorityImpression(card.pnr, leg, card.product),
  );
  useEffect(() => trackImpression(), []);
  const isMessageEnabled = useSelector(getStorefrontSsrPtbbFlag);
  if (isManageBooking(flow)) return <PriorityCard {...card} />;
  return flow.name === FlowNames.CHECKIN &&
    shouldShowSsrPTBBMessage(card.pnr, isMessageEnabled, leg) ? (
    <PaidPriority product={card.product} />
  ) : null;
};
