import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import Card from '#/components/layout/card/Card';
import { Notice } from '#/components/page/Notice';
import { Text, useTranslations } from '#/components/text';
import {
  findWeight,
  getCarryOnWeights,
  getWeightUnit,
  formatWeight,
} from '#/models/base/bagWeights';
import type { BaggageAncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import { getStorefront } from '#/store/sessionSelectors';

import { BagCards } from './BagCards';
import { BagRow } from './BagRow';
import { BenefitNotice, CombinedBenefitNotice } from './BenefitNotice';
import { type BagBenefit, listBenefits, listAvailableBenefits } from './benefits';
import { HeavierCarryOnRow } from './HeavierCarryOnRow';
import { SelectedBags } from './SelectedBags';
import {
  type BaggageLeg,
  findNextBag,
  getHeavierCarryOn,
  hasInfantBag,
  listBags,
} from './bagSelection';
import { PayAllBagsToggle } from './PayAllBagsToggle';
import type { PieceProps } from './PieceProps';
import { formatFreeBagWeight } from './formatBagWeight';

interface Props extends Omit<PieceProps, 'legCode'> {
  leg: BaggageLeg;
  offer?: BaggageAncillaryOfferUIModel;
  onRedeem: (index: number, benefit: BagBenefit) => unknown;
  onOpenBenefitPicker: (index: number) => unknown;
}

export const TravelerBags = (props: Props) => {
  const { leg, offer, onRedeem, onOpenBenefitPicker, ...pieceProps } = props;
  const { cart, travelerIndex } = pieceProps;
  const { legCode } = leg;
  const t = useTranslations();
  const storefront = useSelector(getStorefront);
  const traveler = cart.travelerInfo.get(travelerIndex);
  const name = traveler?.getTravelerName();
  const allowance = cart.getNumberFreeBagsAllowedForTripPerLegPerTraveler(travelerIndex, legCode);
  const unit = getWeightUnit(storefront);
  const carryOn = formatWeight(findWeight(getCarryOnWeights(allowance), unit), unit);
  const bags = listBags(cart, travelerIndex, leg, offer);
  const heavierCarryOn = getHeavierCarryOn(cart, travelerIndex, leg, offer);
  const benefits = listBenefits(cart, travelerIndex, legCode);
  const availableBenefitCodes = listAvailableBenefits(cart, travelerIndex, legCode, bags).map(
    ({ code }) => code,
  );
  const isAnyUsed = benefits.some(({ bags: total, remaining }) => remaining < total);
  const benefitWeight = formatFreeBagWeight(allowance, storefront);
  const piece = { ...pieceProps, legCode };

  return (
    <Card role="group" aria-label={name} padding={16} style={styles.card}>
      <Text variant="title" level={2}>
        {name}
      </Text>
      {availableBenefitCodes.length > 1 && !isAnyUsed ? (
        <CombinedBenefitNotice
          benefits={benefits}
          weight={benefitWeight}
          onOpenPicker={() => onOpenBenefitPicker(travelerIndex)}
        />
      ) : (
        benefits.map((benefit) => (
          <BenefitNotice
            key={benefit.code}
            benefit={benefit}
            weight={benefitWeight}
            onUse={
              availableBenefitCodes.includes(benefit.code)
                ? () => onRedeem(travelerIndex, benefit)
                : undefined
            }
          />
        ))
      )}
      {findNextBag(bags)?.isFree && <Notice>{t('NATIVE_BAGGAGE_ALLOWANCE_COMPANY')}</Notice>}
      <BagCards {...piece} {...{ bags, offer }} />
      <SelectedBags {...piece} {...{ bags, offer }} />
      {hasInfantBag(cart, travelerIndex, leg) && (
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
      <HeavierCarryOnRow {...piece} carryOn={heavierCarryOn} />
      <PayAllBagsToggle
        {...piece}
        pieces={[...bags, { ...heavierCarryOn, isFree: false }].filter(
          ({ isSelected, isFree }) => isSelected && !isFree,
        )}
      />
    </Card>
  );
};

const styles = StyleSheet.create({ card: { gap: 12 } });
