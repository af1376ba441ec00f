import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { Card } from '#/components/layout/card';
import { Notice } from '#/components/page/Notice';
import { Text, useTexts } from '#/components/text';
import {
  findWeight,
  getCarryOnWeights,
  getWeightUnit,
  writeWeight,
} from '#/models/base/bagWeights';
import type { BaggageAncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import { getStorefront } from '#/store/sessionSelectors';

import { BagCards } from './BagCards';
import { BagRow } from './BagRow';
import { BenefitNotice, SeveralBenefits } from './BenefitNotice';
import { type BagBenefit, listBenefits, listOpenBenefits } from './benefits';
import { CarryOnPiece } from './CarryOnPiece';
import { ChosenBags } from './ChosenBags';
import { type BagTrip, findNextBag, getCarryOn, hasInfantBag, listBags } from './chosenBags';
import { PaymentOfAll } from './PaymentOfAll';
import type { PieceProps } from './PieceProps';
import { weighFreeBag } from './weights';

interface Props extends Omit<PieceProps, 'legCode'> {
  trip: BagTrip;
  offer?: BaggageAncillaryOfferUIModel;
  onRedeem: (who: number, benefit: BagBenefit) => unknown;
  /** Lets the traveller choose one of several benefits. */
  onChooseBenefit: (who: number) => unknown;
}

/** What one traveller may take along, and what more costs. */
export const TravelerBags = (props: Props) => {
  const { trip, offer, onRedeem, onChooseBenefit, ...choice } = props;
  const { cart, who } = choice;
  const { legCode } = trip;
  const t = useTexts();
  const storefront = useSelector(getStorefront);
  const traveler = cart.travelerInfo.get(who);
  const name = traveler?.getTravelerName();
  const allowance = cart.getNumberFreeBagsAllowedForTripPerLegPerTraveler(who, legCode);
  const unit = getWeightUnit(storefront);
  const carryOn = writeWeight(findWeight(getCarryOnWeights(allowance), unit), unit);
  const bags = listBags(cart, who, trip, offer);
  const heavierCarryOn = getCarryOn(cart, who, trip, offer);
  const benefits = listBenefits(cart, who, legCode);
  const openBenefits = listOpenBenefits(cart, who, legCode, bags).map(({ code }) => code);
  const isOneUsed = benefits.some(({ bags: given, left }) => left < given);
  const benefitWeight = weighFreeBag(allowance, storefront);
  const piece = { ...choice, legCode };

  return (
    <Card role="group" aria-label={name} padding={16} style={styles.card}>
      <Text variant="title" level={2}>
        {name}
      </Text>
      {openBenefits.length > 1 && !isOneUsed ? (
        <SeveralBenefits
          benefits={benefits}
          weight={benefitWeight}
          onChoose={() => onChooseBenefit(who)}
        />
      ) : (
        benefits.map((benefit) => (
          <BenefitNotice
            key={benefit.code}
            benefit={benefit}
            weight={benefitWeight}
            onUse={openBenefits.includes(benefit.code) ? () => onRedeem(who, benefit) : undefined}
          />
        ))
      )}
      {findNextBag(bags)?.isFree && <Notice>{t('NATIVE_BAGGAGE_ALLOWANCE_COMPANY')}</Notice>}
      <BagCards {...piece} {...{ bags, offer }} />
      <ChosenBags {...piece} {...{ bags, offer }} />
      {hasInfantBag(cart, who, trip) && (
        <BagRow
          title={t('NATIVE_BAGGAGE_ALLOWANCE_OF_INFANT', {
            name: traveler?.infantFirstName ?? '',
          })}
          cost={t('NATIVE_BAGGAGE_ALLOWANCE_INCLUDED_PAYMENT')}
        />
      )}
      {(allowance?.carryOn ?? 0) > 0 && (
        <BagRow
          title={t('NATIVE_BAGGAGE_LABEL_CARRY_ON_PICKER')}
          detail={
            carryOn &&
            t(
              unit === 'lb'
                ? 'NATIVE_MYB_BAGGAGE_CARRY_ON_TITLE_LB'
                : 'NATIVE_MYB_BAGGAGE_CARRY_ON_TITLE',
              { weight: carryOn },
            )
          }
          cost={t('NATIVE_BOOKING_CART_INCLUDED')}
        />
      )}
      <CarryOnPiece {...piece} carryOn={heavierCarryOn} />
      <PaymentOfAll
        {...piece}
        pieces={[...bags, { ...heavierCarryOn, isFree: false }].filter(
          ({ isChosen, isFree }) => isChosen && !isFree,
        )}
      />
    </Card>
  );
};

const styles = StyleSheet.create({ card: { gap: 12 } });
