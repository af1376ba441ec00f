import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { SectionSeparator } from '#/components/layout/SectionSeparator';
import { PurchaseLines } from '#/components/payment/PurchaseLines';
import { Text } from '#/components/text';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getTravelerPurchases } from '#/models/cart/purchases';

import { getNameWithInfant } from '../shared/travelers';

export const ExtrasSection = ({ pnr, cart }: { pnr: PNRUIModel; cart: CartPNR }) => {
  const legCodes = pnr.getAllLegs().map(({ legCode }) => legCode);
  return cart.getAllTravelers().map((traveler, index) => (
    <Fragment key={traveler.id}>
      {index > 0 && <SectionSeparator />}
      <View style={styles.traveler}>
        <Text variant="title">{getNameWithInfant(traveler)}</Text>
        <PurchaseLines purchases={getTravelerPurchases(traveler, legCodes)} />
      </View>
    </Fragment>
  ));
};

const styles = StyleSheet.create({ traveler: { gap: 8 } });
