import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import Pager, { PageDots } from '#/components/layout/pager';
import type { BookingAncillaryOffer } from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';

import { BookingAncillaryBox } from './BookingAncillaryBox';
import { openExtra } from './openExtra';

interface Props {
  offers: readonly BookingAncillaryOffer[];
  cart: BookingShoppingCartUIModel;
}

/** The extras without a place of their own, side by side. */
export const FurtherBoxes = ({ offers, cart }: Props) => {
  const [index, setIndex] = useState(0);
  return (
    <View style={styles.edge}>
      <Pager hasCards onPage={setIndex}>
        {offers.map((offer) => (
          <BookingAncillaryBox
            key={offer.cms?.type}
            {...{ offer, cart }}
            onOpen={() => openExtra(offer)}
          />
        ))}
      </Pager>
      <PageDots count={offers.length} index={index} />
    </View>
  );
};

const styles = StyleSheet.create({
  // Over the margins of the page.
  edge: { gap: 12, marginHorizontal: -16 },
});
