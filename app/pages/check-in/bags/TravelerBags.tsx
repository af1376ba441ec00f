import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Card } from '#/components/layout/card';
import { Notice } from '#/components/page/Notice';
import { Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { BaggageAncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { AppDispatch } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';

import { BagRow } from './BagRow';
import {
  type Bag,
  type BagTrip,
  type CarryOn,
  chooseBags,
  chooseCarryOn,
  getCarryOn,
  listBags,
  swapWeight,
} from './chosenBags';
import { BenefitNotice } from './BenefitNotice';
import { type BagBenefit, listBenefits, listOpenBenefits } from './benefits';
import { PiecePayment } from './PiecePayment';
import { reportBags } from './reports';
import { isSpecialBag, weighBag, weighFreeBag, weighOffer } from './weights';
import { WeightChoice } from './WeightChoice';

interface Props {
  cart: CartPNR;
  /** The traveller's place in the cart. */
  who: number;
  trip: BagTrip;
  offer?: BaggageAncillaryOfferUIModel;
  /** Members can pay with points. */
  takesPoints: boolean;
  onChange: (cart: CartPNR) => void;
  onRedeem: (who: number, benefit: BagBenefit) => unknown;
  /** Offers the free bags that are left, before one is paid. */
  askFirst: (who: number, goOn: () => void) => void;
}

/** What one traveller may take along, and what more costs. */
export const TravelerBags = (props: Props) => {
  const { cart, who, trip, offer, takesPoints, onChange, onRedeem, askFirst } = props;
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const storefront = useSelector(getStorefront);
  const { legCode } = trip;
  const traveler = cart.travelerInfo.get(who);
  const allowance = cart.getNumberFreeBagsAllowedForTripPerLegPerTraveler(who, legCode);
  const bags = listBags(cart, who, trip, offer);
  const carryOn = getCarryOn(cart, who, trip, offer);
  const { baggageMaxWeight: weight = 0, baggageWeightUnit: unit = '' } =
    carryOn.offer?.getBagWeight(storefront) ?? {};
  const last = bags.findLast(({ isChosen }) => isChosen)?.number;
  const next = bags.find(({ status, isChosen }) => status === 'offered' && !isChosen);
  const hasBagOfCompany = next?.isFree === true;
  const openBenefits = listOpenBenefits(cart, who, legCode, bags).map(({ code }) => code);

  const costOf = ({ offer: product, paysWithPoints }: Pick<Bag, 'offer' | 'paysWithPoints'>) => {
    const { total, totalLQPoints = 0 } = product?.getCurrency(legCode) ?? {};
    return paysWithPoints
      ? `${MessageFormat.formatCurrency(totalLQPoints, false, false)} ${t('NATIVE_CHECKIN_FOOTER_ALTIVA_POINTS')}`
      : MessageFormat.formatCurrency(total);
  };
  const describeCost = (bag: Bag) => {
    if (bag.status === 'included') return t('NATIVE_BAGGAGE_ALLOWANCE_INCLUDED_PAYMENT');
    if (bag.isFree) return t('NATIVE_GENERIC_BAGGAGE_BENEFIT');
    return bag.status === 'paid' ? t('NATIVE_BAGGAGE_ALLOWANCE_PAID') : costOf(bag);
  };

  const pressBag = ({ number, isChosen, isFree }: Bag) => {
    // A press on the last one gives it back.
    const upTo = number === last ? number - 1 : number;
    const choose = () => {
      if (number !== last) reportBags(dispatch, bags, upTo);
      onChange(chooseBags(cart, bags, { who, legCode, upTo }));
    };
    if (isChosen || isFree) choose();
    else askFirst(who, choose);
  };
  const pressCarryOn = () => {
    const choose = () => onChange(chooseCarryOn(cart, carryOn, { who, legCode }));
    if (carryOn.isChosen) choose();
    else askFirst(who, choose);
  };

  const weightChoice = (chosen: AncillaryUIModel) => {
    const other = offer?.getAlternateWeightBag(chosen.type ?? '');
    return (
      other && (
        <WeightChoice
          {...{ chosen, other }}
          describe={(one) =>
            `${weighOffer(one, storefront) ?? ''} · ${costOf({ offer: one, paysWithPoints: false })}`
          }
          onSwap={() => onChange(swapWeight(cart, chosen, other, { who, legCode }))}
        />
      )
    );
  };
  const payment = ({ offer: product, isChosen, paysWithPoints }: Bag | CarryOn) =>
    takesPoints &&
    isChosen &&
    product && (
      <PiecePayment {...{ cart, who, legCode, paysWithPoints, onChange }} offer={product} />
    );

  return (
    <Card padding={16} style={styles.card}>
      <Text variant="title" level={2}>
        {traveler?.getTravelerName()}
      </Text>
      {listBenefits(cart, who, legCode).map((benefit) => (
        <BenefitNotice
          key={benefit.code}
          benefit={benefit}
          weight={weighFreeBag(allowance, storefront)}
          onUse={openBenefits.includes(benefit.code) ? () => onRedeem(who, benefit) : undefined}
        />
      ))}
      {hasBagOfCompany && <Notice kind="good">{t('NATIVE_BAGGAGE_ALLOWANCE_COMPANY')}</Notice>}
      {bags
        .filter(({ status, isChosen }) => status !== 'offered' || isChosen)
        .concat(next ?? [])
        .map((bag) => (
          <View key={bag.number} style={styles.piece}>
            <BagRow
              title={
                isSpecialBag(bag)
                  ? t('NATIVE_BAGGAGE_ALLOWANCE_SPECIAL_TITLE')
                  : t('NATIVE_BAGGAGE_ALLOWANCE_EXTRA_BAG', { baggages: bag.number })
              }
              detail={weighBag(bag, { allowance, offer, storefront })}
              cost={describeCost(bag)}
              isOwned={bag.status !== 'offered'}
              isChosen={bag.isChosen}
              onPress={() => pressBag(bag)}
            />
            {bag.isChosen && !bag.isFree && bag.offer && weightChoice(bag.offer)}
            {!bag.isFree && payment(bag)}
          </View>
        ))}
      {(carryOn.offer ?? carryOn.isPaid) && (
        <View style={styles.piece}>
          <BagRow
            title={
              carryOn.isPaid
                ? t('NATIVE_BAGGAGE_LABEL_CARRY_ON_PICKER')
                : t('NATIVE_BAGGAGE_ALLOWANCE_CARRY_ON_ADD_WEIGHT', { weight, unit })
            }
            cost={carryOn.isPaid ? t('NATIVE_BAGGAGE_ALLOWANCE_PAID') : costOf(carryOn)}
            isOwned={carryOn.isPaid}
            isChosen={carryOn.isChosen}
            onPress={pressCarryOn}
          />
          {storefront !== 'eu' && payment(carryOn)}
        </View>
      )}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 8 },
  piece: { gap: 8 },
});
