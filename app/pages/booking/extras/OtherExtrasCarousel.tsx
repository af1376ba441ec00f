import { Carousel } from '#/components/layout/pager';
import type { BookingAncillaryOffer } from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';

import { BookingAncillaryBox } from './BookingAncillaryBox';
import { openExtra } from './openExtra';

interface Props {
  offers: readonly BookingAncillaryOffer[];
  cart: BookingShoppingCartUIModel;
}

export const OtherExtrasCarousel = ({ offers, cart }: Props) => (
  <Carousel isFullBleed>
    {offers.map((offer) => (
      <BookingAncillaryBox
        key={offer.cms?.type}
        {...{ offer, cart }}
        onOpen={() => openExtra(offer)}
      />
    ))}
  </Carousel>
);
