import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { BagWeightPicker } from '#/components/extras/BagWeightPicker';
import { Text, useTranslations } from '#/components/text';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import { checkIsSignedIn, getMember, getStorefront } from '#/store/sessionSelectors';

import { swapWeight } from './bagSelection';
import type { BagsProps } from './PieceProps';
import { PiecePayment } from './PiecePayment';
import { useBagNameFormatter } from './useBagNameFormatter';
import { usePieceCostFormatter } from './usePieceCostFormatter';
import { formatOfferWeight } from './formatBagWeight';

/** The places of the two weights stay as they are while the choice moves. */
const byPrice = (one: AncillaryUIModel, other: AncillaryUIModel): number =>
  (other.currency.total ?? 0) - (one.currency.total ?? 0);

/** How heavy each bag in the cart may be, and how it is paid. */
export const SelectedBags = ({ bags, offer, ...piece }: BagsProps) => {
  const { cart, travelerIndex, legCode, payment, onChange } = piece;
  const t = useTranslations();
  const storefront = useSelector(getStorefront);
  const takesPoints = useSelector(checkIsSignedIn) && payment !== undefined;
  const balance = useSelector(getMember)?.account.balance;
  const costOf = usePieceCostFormatter(legCode);
  const nameOf = useBagNameFormatter();
  const toChoose = bags
    .filter(({ isSelected, isFree }) => isSelected && !isFree)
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
                <BagWeightPicker
                  bagName={nameOf(bag)}
                  options={[product, other].sort(byPrice).map((one) => ({
                    key: one.type ?? '',
                    title: `${formatOfferWeight(one, storefront) ?? ''} · ${costOf(one, paysWithPoints)}`,
                  }))}
                  chosen={product.type ?? ''}
                  onSelect={() =>
                    onChange(swapWeight(cart, bag, other, { travelerIndex, legCode, balance }))
                  }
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
