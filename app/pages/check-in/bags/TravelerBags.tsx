import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { SelectableOption } from '#/components/form/SelectableGroup';
import { Card } from '#/components/layout/card';
import { Notice } from '#/components/page/Notice';
import { Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { FlowTrackingChannel } from '#/flows/flowTracking';
import type { BaggageAncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { AppDispatch } from '#/store/asyncActions';
import { getMember, getStorefront } from '#/store/sessionSelectors';

import { BagRow } from './BagRow';
import {
  type Bag,
  type BagTrip,
  chooseBags,
  chooseCarryOn,
  getCarryOn,
  listBags,
  swapWeight,
} from './bags';
import { type BagBenefit, listBenefits, redeemBenefit } from './benefits';
import { reportBags, reportBenefit } from './reports';
import { WeightChoice } from './WeightChoice';

interface Props {
  cart: CartPNR;
  /** The traveller's place in the cart. */
  who: number;
  trip: BagTrip;
  offer?: BaggageAncillaryOfferUIModel;
  isManageBooking: boolean;
  onChange: (cart: CartPNR) => void;
}

const describeWeight = (offer: AncillaryUIModel | undefined, storefront: string) => {
  const { baggageMaxWeight, baggageWeightUnit } = offer?.getBagWeight(storefront) ?? {};
  return baggageMaxWeight ? `${baggageMaxWeight} ${baggageWeightUnit}` : undefined;
};

/** What one traveller may take along, and what more costs. */
export const TravelerBags = ({ cart, who, trip, offer, isManageBooking, onChange }: Props) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const storefront = useSelector(getStorefront);
  const member = useSelector(getMember);
  const { legCode } = trip;
  const traveler = cart.travelerInfo.get(who);
  const bags = listBags(cart, who, trip, offer);
  const carryOn = getCarryOn(cart, who, legCode, offer);
  const last = bags.findLast(({ isChosen }) => isChosen)?.number ?? 0;
  const next = bags.find(({ status, isChosen }) => status === 'offered' && !isChosen);

  const [withPoints, setWithPoints] = useState(() =>
    (traveler?.getBaggageAncillariesForLeg(legCode) ?? []).some(
      ({ redeemedLQ, isPaid }) => redeemedLQ && !isPaid,
    ),
  );
  const pointsLeft = (member?.account.balance ?? 0) - cart.getTotalShoppingCartPoints();
  const pointsOf = (one?: AncillaryUIModel) => one?.getCurrency(legCode).totalLQPoints ?? 0;
  /** What the traveller has chosen so far would take. */
  const pointsOfChoice = [...bags.filter(({ isFree }) => !isFree), carryOn]
    .filter(({ isChosen }) => isChosen)
    .reduce((sum, one) => sum + pointsOf(one.offer), 0);
  const offersPoints =
    isManageBooking && member !== null && bags.some((bag) => pointsOf(bag.offer) > 0);

  const costOf = (one: AncillaryUIModel | undefined, isFree = false) => {
    if (isFree) return t('NATIVE_BENEFIT_REDEEMED');
    if (withPoints) {
      const points = MessageFormat.formatCurrency(pointsOf(one), false, false);
      return `${points} ${t('NATIVE_CHECKIN_FOOTER_ALTIVA_POINTS')}`;
    }
    return MessageFormat.formatCurrency(one?.getCurrency(legCode).total);
  };
  const isTooDear = (one: AncillaryUIModel | undefined, isChosen: boolean) =>
    withPoints && !isChosen && pointsOf(one) > pointsLeft;

  const press = (bag: Bag) => {
    // A press on the last one gives it back.
    const upTo = bag.number === last ? bag.number - 1 : bag.number;
    reportBags(dispatch, bags, upTo);
    onChange(chooseBags(cart, bags, { who, legCode, upTo, withPoints }));
  };
  const redeem = (benefit: BagBenefit) => {
    const { MANAGE, CHECK_IN } = FlowTrackingChannel;
    reportBenefit(dispatch, benefit, isManageBooking ? MANAGE : CHECK_IN);
    onChange(redeemBenefit(cart, bags, { who, legCode, benefit }));
  };
  const payWithPoints = (isWanted: boolean) => {
    setWithPoints(isWanted);
    onChange(cart.updateIsTravelerRedeemingLqPoints(legCode, who, isWanted));
  };

  const weightChoice = ({ offer: chosen, isChosen, isFree }: Bag) => {
    const other = isChosen && !isFree && offer?.getAlternateWeightBag(chosen?.type ?? '');
    if (!chosen || !other) return null;
    return (
      <WeightChoice
        {...{ chosen, other }}
        describe={(one) => `${describeWeight(one, storefront) ?? ''} · ${costOf(one)}`}
        onSwap={() => onChange(swapWeight(cart, chosen, other, { who, legCode, withPoints }))}
      />
    );
  };

  const titleOf = (bag: Bag) => t('NATIVE_BAGGAGE_ALLOWANCE_EXTRA_BAG', { baggages: bag.number });
  return (
    <Card padding={16} style={styles.card}>
      <Text variant="title" level={2}>
        {traveler?.getTravelerName()}
      </Text>
      {next &&
        listBenefits(cart, who, legCode).map((benefit) => (
          <Notice
            key={benefit.code}
            kind="good"
            title={t('NATIVE_YOU_HAVE_A_BENEFIT_2', { benefit: benefit.name })}
            action={{ label: t('NATIVE_BENEFIT_REDEEM'), onPress: () => redeem(benefit) }}
          />
        ))}
      {carryOn.offer && (
        <BagRow
          title={t('NATIVE_BAGGAGE_LABEL_CARRY_ON_PICKER')}
          detail={describeWeight(carryOn.offer, storefront)}
          cost={carryOn.isPaid ? t('NATIVE_BAGGAGE_ALLOWANCE_PAID') : costOf(carryOn.offer)}
          isOwned={carryOn.isPaid}
          isChosen={carryOn.isChosen}
          isDisabled={isTooDear(carryOn.offer, carryOn.isChosen)}
          onPress={() => onChange(chooseCarryOn(cart, { who, legCode, carryOn, withPoints }))}
        />
      )}
      {bags
        .filter(({ status, isChosen }) => status !== 'offered' || isChosen)
        .concat(next ?? [])
        .map((bag) => (
          <View key={bag.number} style={styles.bag}>
            <BagRow
              title={titleOf(bag)}
              detail={bag.offer && describeWeight(bag.offer, storefront)}
              cost={
                bag.status === 'offered'
                  ? costOf(bag.offer, bag.isFree)
                  : t(
                      bag.status === 'paid'
                        ? 'NATIVE_BAGGAGE_ALLOWANCE_PAID'
                        : 'NATIVE_BAGGAGE_ALLOWANCE_INCLUDED_PAYMENT',
                    )
              }
              isOwned={bag.status !== 'offered'}
              isChosen={bag.isChosen}
              isDisabled={!bag.isFree && isTooDear(bag.offer, bag.isChosen)}
              onPress={() => press(bag)}
            />
            {weightChoice(bag)}
          </View>
        ))}
      {withPoints && next && isTooDear(next.offer, false) && (
        <Text variant="caption" tone="quiet">
          {t('NATIVE_CARRY_ON_ROW_NOT_ENOUGH_POINTS')}
        </Text>
      )}
      {offersPoints && (
        <View
          role="radiogroup"
          aria-label={t('NATIVE_SEATS_SELECT_PAYMENT_OPTION')}
          style={styles.payment}
        >
          <SelectableOption
            title={t('NATIVE_BAGGAGE_PAY_WITH_MONEY')}
            isSelected={!withPoints}
            onSelectHandler={() => payWithPoints(false)}
          />
          <SelectableOption
            title={t('NATIVE_BAGGAGE_PAY_WITH_POINTS')}
            isSelected={withPoints}
            disabled={!withPoints && pointsOfChoice > pointsLeft}
            onSelectHandler={() => payWithPoints(true)}
          />
        </View>
      )}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 8 },
  bag: { gap: 8 },
  payment: { flexDirection: 'row', gap: 8, marginTop: 4 },
});
