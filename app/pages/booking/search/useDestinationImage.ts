import { useState } from 'react';
import { useSelector } from 'react-redux';

import type { BackdropSource } from '#/components/layout/Backdrop';
import { useDestinationInfo } from '#/components/trip/destination/useDestinationInfo';
import { addBaseUrlToRoute } from '#/services/content/imageUrls';
import { getBookingDestinationInfoSituation } from '#/store/booking/bookingSearch';

export const useDestinationImage = (): BackdropSource => {
  const destinationInfo = useSelector(getBookingDestinationInfoSituation);
  useDestinationInfo('airport' in destinationInfo ? [destinationInfo.airport] : []);
  const [imagePath, setImagePath] = useState('');
  const image = 'image' in destinationInfo ? destinationInfo.image : null;
  if (image && image !== imagePath) setImagePath(image);
  return imagePath ? { uri: addBaseUrlToRoute(imagePath) } : { image: 'BOOKING_BG' };
};
