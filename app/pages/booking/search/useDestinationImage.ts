import { useState } from 'react';
import { useSelector } from 'react-redux';

import type { BackdropSource } from '#/components/layout/Backdrop';
import { useDestinationInfo } from '#/components/trip/destination/useDestinationInfo';
import { addBaseUrlToRoute } from '#/services/content/imageUrls';
import { getBookingDestinationInfoSituation } from '#/store/bookingSearch';

/** The picture of the destination. One without a picture leaves that of the destination before. */
export const useDestinationImage = (): BackdropSource => {
  const found = useSelector(getBookingDestinationInfoSituation);
  useDestinationInfo('airport' in found ? [found.airport] : []);
  const [route, setRoute] = useState('');
  const image = 'image' in found ? found.image : null;
  if (image && image !== route) setRoute(image);
  return route ? { uri: addBaseUrlToRoute(route) } : { image: 'BOOKING_BG' };
};
