import { useSelector } from 'react-redux';

import { isManageBooking } from '#/config/flowTypes';
import type { Flow } from '#/flows/engine/Flow';
import { FlowNames } from '#/flows/FlowNames';
import { shouldShowSsrPTBBMessage } from '#/models/trips/restrictedServices';
import { getStorefrontSsrPtbbFlag } from '#/store/trips/tripStatus';

import { PaidPriority } from './PaidPriority';
import { PriorityCard, type PriorityCardProps } from './PriorityCard';

/** Priority boarding is sold while a booking is managed; check-in only tells who has it. */
export const Priority = ({ flow, ...card }: PriorityCardProps & { flow: Flow }) => {
  const isTold = useSelector(getStorefrontSsrPtbbFlag);
  if (isManageBooking(flow)) return <PriorityCard {...card} />;
  return flow.name === FlowNames.CHECKIN && shouldShowSsrPTBBMessage(card.pnr, isTold) ? (
    <PaidPriority product={card.product} />
  ) : null;
};
