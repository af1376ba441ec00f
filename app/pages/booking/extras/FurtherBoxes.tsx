import { StyleSheet, useWindowDimensions, View } from 'react-native';

import Pager from '#/components/layout/pager';
import type { BookingAncillaryOffer } from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';

import { BookingAncillaryBox } from './BookingAncillaryBox';
import { openExtra } from './openExtra';

interface Props {
  offers: readonly BookingAncillaryOffer[];
  cart: BookingShoppingCartUIModel;
}

const ignore = (): void => undefined;

/** The extras without a place of their own, side by side. */
export const FurtherBoxes = ({ offers, cart }: Props) => {
  const { width } = useWindowDimensions();
  return (
    <View style={styles.edge}>
      <Pager itemWidth={width - PEEK} onPage={ignore}>
        {offers.map((offer) => (
          <View key={offer.cms?.type} style={styles.item}>
            <BookingAncillaryBox {...{ offer, cart }} onOpen={() => openExtra(offer)} />
          </View>
        ))}
      </Pager>
    </View>
  );
};

/** How much of the neighbours shows, at both sides together. */
const PEEK = 48;

const styles = StyleSheet.create({
  // Over the margins of the page.
  edge: { marginHorizontal: -16 },
  item: { flexGrow: 1, paddingHorizontal: 6, paddingBottom: 12 },
});
