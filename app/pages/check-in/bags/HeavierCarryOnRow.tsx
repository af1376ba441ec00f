import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { CheckboxRow } from '#/components/extras/CheckboxRow';
import { Text, useTranslations } from '#/components/text';
import { findWeight, getWeightUnit, CARRY_ON_WEIGHT_INCREASE } from '#/models/base/bagWeights';
import { getStorefront } from '#/store/sessionSelectors';

import { BagRow } from './BagRow';
import { type HeavierCarryOn, toggleHeavierCarryOn } from './bagSelection';
import { PiecePayment } from './PiecePayment';
import type { PieceProps } from './PieceProps';
import { usePieceCostFormatter } from './usePieceCostFormatter';

export const HeavierCarryOnRow = ({
  carryOn,
  offerFreeBagsFirst,
  ...piece
}: PieceProps & { carryOn: HeavierCarryOn }) => {
  const { cart, travelerIndex, legCode, onChange } = piece;
  const { offer, isPaid, isAdditionalPiece, isSelected, paysWithPoints } = carryOn;
  const t = useTranslations();
  const storefront = useSelector(getStorefront);
  const formatPieceCost = usePieceCostFormatter(legCode);
  const unit = getWeightUnit(storefront);
  const weight = findWeight(CARRY_ON_WEIGHT_INCREASE, unit) ?? 0;
  const press = () => {
    const toggle = () => onChange(toggleHeavierCarryOn(cart, carryOn, { travelerIndex, legCode }));
    if (isSelected) toggle();
    else offerFreeBagsFirst(travelerIndex, toggle);
  };
  if (isPaid) {
    return (
      <BagRow
        title={t('NATIVE_BAGGAGE_LABEL_CARRY_ON_PICKER')}
        detail={
          isAdditionalPiece
            ? t('NATIVE_BAGGAGE_ALLOWANCE_CARRY_ON_ANOTHER')
            : `+${weight}\u00a0${unit}`
        }
        cost={t('NATIVE_BAGGAGE_ALLOWANCE_PAID')}
      />
    );
  }
  if (!offer) return null;

  return (
    <View style={styles.piece}>
      <CheckboxRow
        name={
          <>
            {t('NATIVE_BAGGAGE_ALLOWANCE_CARRY_ON_ADD_WEIGHT', { weight, unit })}
            <Text variant="strong">{` +\u00a0${formatPieceCost(offer, paysWithPoints)}`}</Text>
          </>
        }
        isChecked={isSelected}
        onPress={press}
      />
      {isSelected && storefront !== 'eu' && (
        <PiecePayment {...piece} offer={offer} paysWithPoints={paysWithPoints} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ piece: { gap: 8 } });
