import { Carousel } from '#/components/layout/pager';
import type { BookingAncillaryOffer } from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';

import { BookingAncillaryBox } from './BookingAncillaryBox';
import { openExtra } from './openExtra';

interface Props {
  offers: readonly BookingAncillaryOffer[];
  cart: BookingShoppingCartUIModel;
}

/** The extras without a place of their own, side by side. */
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
