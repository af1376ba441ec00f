import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { BagRow } from '#/components/extras/BagRow';
import { WeightChoice } from '#/components/extras/WeightChoice';
import { useStableCallback } from '#/components/page/useStableCallback';
import { useTexts } from '#/components/text';
import type { BaggageAncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import { whenDrawn } from '#/platform/idle';
import type { AppDispatch } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';

import { type Bag, chooseBags, swapWeight } from './chosenBags';
import { PiecePayment } from './PiecePayment';
import { reportBags } from './reports';
import { usePieceCost } from './usePieceCost';
import { isSpecialBag, weighBag, weighOffer } from './weights';

/** Whose piece it is, and what happens to the cart. */
export interface PieceProps {
  cart: CartPNR;
  /** The traveller's place in the cart. */
  who: number;
  legCode: string;
  /** Members can pay with points. */
  takesPoints: boolean;
  onChange: (cart: CartPNR) => void;
  /** Offers the free bags that are left, before one is paid. */
  askFirst: (who: number, goOn: () => void) => void;
}

interface BagPieceProps extends PieceProps {
  bag: Bag;
  /** All bags of the traveller. One is taken with those before it. */
  bags: readonly Bag[];
  offer?: BaggageAncillaryOfferUIModel;
}

/** The places of the two weights stay as they are while the choice moves. */
const byPrice = (one: AncillaryUIModel, other: AncillaryUIModel): number =>
  (other.currency.total ?? 0) - (one.currency.total ?? 0);

/** A checked bag: included, bought or on offer, and how heavy it may be. */
export const BagPiece = ({ bag, bags, offer, takesPoints, askFirst, ...piece }: BagPieceProps) => {
  const { cart, who, legCode, onChange } = piece;
  const { number, status, isChosen, isFree, paysWithPoints, offer: product } = bag;
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const storefront = useSelector(getStorefront);
  const costOf = usePieceCost(legCode);
  const isPaidHere = isChosen && !isFree;
  const otherWeight = isPaidHere && offer?.getAlternateWeightBag(product?.type ?? '');
  const allowance = cart.getNumberFreeBagsAllowedForTripPerLegPerTraveler(who, legCode);

  const describeCost = () => {
    if (status === 'included') return t('NATIVE_BAGGAGE_ALLOWANCE_INCLUDED_PAYMENT');
    if (isFree) return t('NATIVE_GENERIC_BAGGAGE_BENEFIT');
    return status === 'paid' ? t('NATIVE_BAGGAGE_ALLOWANCE_PAID') : costOf(product, paysWithPoints);
  };
  const press = useStableCallback(() => {
    // A press on the last one gives it back.
    const isReturned = number === bags.findLast((each) => each.isChosen)?.number;
    const upTo = isReturned ? number - 1 : number;
    const choose = () => {
      onChange(chooseBags(cart, bags, { who, legCode, upTo }));
      if (!isReturned) void whenDrawn().then(() => reportBags(dispatch, bags, upTo));
    };
    if (isChosen || isFree) choose();
    else askFirst(who, choose);
  });

  return (
    <View style={styles.piece}>
      <BagRow
        title={
          isSpecialBag(bag)
            ? t('NATIVE_BAGGAGE_ALLOWANCE_SPECIAL_TITLE')
            : t('NATIVE_BAGGAGE_ALLOWANCE_EXTRA_BAG', { baggages: number })
        }
        detail={weighBag(bag, { allowance, offer, storefront })}
        cost={describeCost()}
        isOwned={status !== 'offered'}
        isChosen={isChosen}
        onPress={press}
      />
      {product && otherWeight && (
        <WeightChoice
          options={[product, otherWeight].sort(byPrice).map((one) => ({
            key: one.type ?? '',
            title: `${weighOffer(one, storefront) ?? ''} · ${costOf(one)}`,
          }))}
          chosen={product.type ?? ''}
          onChoose={() => onChange(swapWeight(cart, product, otherWeight, { who, legCode }))}
        />
      )}
      {product && isPaidHere && takesPoints && (
        <PiecePayment {...piece} offer={product} paysWithPoints={paysWithPoints} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ piece: { gap: 8 } });
