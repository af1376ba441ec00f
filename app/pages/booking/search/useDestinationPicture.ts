import { useState } from 'react';
import { useSelector } from 'react-redux';

import type { BackdropPicture } from '#/components/layout/Backdrop';
import { useDestinationPictures } from '#/components/trip/destination-pictures';
import { addBaseUrlToRoute } from '#/services/content/pictureAddresses';
import { getBookingDestinationInfoSituation } from '#/store/bookingSearch';

/** The picture of the destination. One without a picture leaves that of the destination before. */
export const useDestinationPicture = (): BackdropPicture => {
  const found = useSelector(getBookingDestinationInfoSituation);
  useDestinationPictures('airport' in found ? [found.airport] : []);
  const [route, setRoute] = useState('');
  const image = 'image' in found ? found.image : null;
  if (image && image !== route) setRoute(image);
  return route ? { uri: addBaseUrlToRoute(route) } : { image: 'BOOKING_BG' };
};
