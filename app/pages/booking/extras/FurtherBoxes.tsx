import { StyleSheet } from 'react-native';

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
export const FurtherBoxes = ({ offers, cart }: Props) => (
  <Carousel style={styles.edge}>
    {offers.map((offer) => (
      <BookingAncillaryBox
        key={offer.cms?.type}
        {...{ offer, cart }}
        onOpen={() => openExtra(offer)}
      />
    ))}
  </Carousel>
);

const styles = StyleSheet.create({
  // Over the margins of the page.
  edge: { marginHorizontal: -16 },
});
