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

const compareByPrice = (a: AncillaryUIModel, b: AncillaryUIModel): number =>
  (b.currency.total ?? 0) - (a.currency.total ?? 0);

export const SelectedBags = ({ bags, offer, ...piece }: BagsProps) => {
  const { cart, travelerIndex, legCode, payment, onChange } = piece;
  const t = useTranslations();
  const storefront = useSelector(getStorefront);
  const acceptsPoints = useSelector(checkIsSignedIn) && payment !== undefined;
  const balance = useSelector(getMember)?.account.balance;
  const formatPieceCost = usePieceCostFormatter(legCode);
  const formatBagName = useBagNameFormatter();
  const bagsWithOptions = bags
    .filter(({ isSelected, isFree }) => isSelected && !isFree)
    .map((bag) => ({ ...bag, other: offer?.getAlternateWeightBag(bag.type ?? '') }))
    .filter(({ other }) => other || acceptsPoints);
  if (bagsWithOptions.length === 0) return null;

  return (
    <View style={styles.bags}>
      {bagsWithOptions.some(({ other }) => other) && (
        <Text variant="strong">
          {t(
            acceptsPoints
              ? 'NATIVE_BAGGAGE_ALLOWANCE_SELECT_WEIGHT_AND_PAYMENT_METHOD'
              : 'NATIVE_BAGGAGE_ALLOWANCE_SELECT_WEIGHT',
          )}
        </Text>
      )}
      {bagsWithOptions.map((bag) => {
        const { number, offer: product, other, paysWithPoints } = bag;
        return (
          product && (
            <View key={number} style={styles.bag}>
              <Text variant="caption" tone="secondary">
                {formatBagName(bag)}
              </Text>
              {other && (
                <BagWeightPicker
                  bagName={formatBagName(bag)}
                  options={[product, other].sort(compareByPrice).map((option) => ({
                    key: option.type ?? '',
                    title: `${formatOfferWeight(option, storefront) ?? ''} · ${formatPieceCost(option, paysWithPoints)}`,
                  }))}
                  selected={product.type ?? ''}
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
