import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { WeightChoice } from '#/components/extras/WeightChoice';
import { Text, useTexts } from '#/components/text';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import { checkIsSignedIn, getMember, getStorefront } from '#/store/sessionSelectors';

import { swapWeight } from './chosenBags';
import type { BagsProps } from './PieceProps';
import { PiecePayment } from './PiecePayment';
import { useBagName } from './useBagName';
import { usePieceCost } from './usePieceCost';
import { weighOffer } from './weights';

/** The places of the two weights stay as they are while the choice moves. */
const byPrice = (one: AncillaryUIModel, other: AncillaryUIModel): number =>
  (other.currency.total ?? 0) - (one.currency.total ?? 0);

/** How heavy each bag in the cart may be, and how it is paid. */
export const ChosenBags = ({ bags, offer, ...piece }: BagsProps) => {
  const { cart, who, legCode, payment, onChange } = piece;
  const t = useTexts();
  const storefront = useSelector(getStorefront);
  const takesPoints = useSelector(checkIsSignedIn) && payment !== undefined;
  const balance = useSelector(getMember)?.account.balance;
  const costOf = usePieceCost(legCode);
  const nameOf = useBagName();
  const toChoose = bags
    .filter(({ isChosen, isFree }) => isChosen && !isFree)
    .map((bag) => ({ ...bag, other: offer?.getAlternateWeightBag(bag.type ?? '') }))
    .filter(({ other }) => other || takesPoints);
  if (toChoose.length === 0) return null;

  return (
    <View style={styles.bags}>
      {toChoose.some(({ other }) => other) && (
        <Text variant="strong">
          {t(
            takesPoints
              ? 'NATIVE_BAGGAGE_ALLOWANCE_SELECT_WEIGHT_AND_PAYMENT_METHOD'
              : 'NATIVE_BAGGAGE_ALLOWANCE_SELECT_WEIGHT',
          )}
        </Text>
      )}
      {toChoose.map((bag) => {
        const { number, offer: product, other, paysWithPoints } = bag;
        return (
          product && (
            <View key={number} style={styles.bag}>
              <Text variant="caption" tone="quiet">
                {nameOf(bag)}
              </Text>
              {other && (
                <WeightChoice
                  of={nameOf(bag)}
                  options={[product, other].sort(byPrice).map((one) => ({
                    key: one.type ?? '',
                    title: `${weighOffer(one, storefront) ?? ''} · ${costOf(one, paysWithPoints)}`,
                  }))}
                  chosen={product.type ?? ''}
                  onChoose={() => onChange(swapWeight(cart, bag, other, { who, legCode, balance }))}
                />
              )}
              <PiecePayment {...piece} offer={product} paysWithPoints={paysWithPoints} />
            </View>
          )
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({ bags: { gap: 8 }, bag: { gap: 4 } });
