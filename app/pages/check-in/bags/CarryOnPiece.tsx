import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { CheckRow } from '#/components/extras/CheckRow';
import { Text, useTexts } from '#/components/text';
import { findWeight, getWeightUnit, MORE_CARRY_ON } from '#/models/base/bagWeights';
import { getStorefront } from '#/store/sessionSelectors';

import { BagRow } from './BagRow';
import { type CarryOn, chooseCarryOn } from './chosenBags';
import { PiecePayment } from './PiecePayment';
import type { PieceProps } from './PieceProps';
import { usePieceCost } from './usePieceCost';

/** More weight for what goes into the cabin. */
export const CarryOnPiece = ({
  carryOn,
  askFirst,
  ...piece
}: PieceProps & { carryOn: CarryOn }) => {
  const { cart, who, legCode, onChange } = piece;
  const { offer, isPaid, isAnother, isChosen, paysWithPoints } = carryOn;
  const t = useTexts();
  const storefront = useSelector(getStorefront);
  const costOf = usePieceCost(legCode);
  const unit = getWeightUnit(storefront);
  const weight = findWeight(MORE_CARRY_ON, unit) ?? 0;
  const press = () => {
    const choose = () => onChange(chooseCarryOn(cart, carryOn, { who, legCode }));
    if (isChosen) choose();
    else askFirst(who, choose);
  };
  if (isPaid) {
    return (
      <BagRow
        title={t('NATIVE_BAGGAGE_LABEL_CARRY_ON_PICKER')}
        detail={
          isAnother ? t('NATIVE_BAGGAGE_ALLOWANCE_CARRY_ON_ANOTHER') : `+${weight}\u00a0${unit}`
        }
        cost={t('NATIVE_BAGGAGE_ALLOWANCE_PAID')}
      />
    );
  }
  if (!offer) return null;

  return (
    <View style={styles.piece}>
      <CheckRow
        name={
          <>
            {t('NATIVE_BAGGAGE_ALLOWANCE_CARRY_ON_ADD_WEIGHT', { weight, unit })}
            {!isChosen && <Text variant="strong">{` +\u00a0${costOf(offer)}`}</Text>}
          </>
        }
        isChecked={isChosen}
        onPress={press}
      />
      {isChosen && storefront !== 'eu' && (
        <PiecePayment {...piece} offer={offer} paysWithPoints={paysWithPoints} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ piece: { gap: 8 } });
