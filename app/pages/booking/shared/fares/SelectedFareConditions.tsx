import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import Link from '#/components/controls/link/Link';
import { Text, useTranslations } from '#/components/text';
import { BrandedFareFlexibleTypesMap, isFlexFare } from '#/models/booking/brandedFares';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';
import type { FareConditions as Conditions } from '#/services/content/fareBenefits';

import { BenefitIcons } from './BenefitIcons';
import type { FareOffer } from './fareOffer';
import { getFarePrice, getUpgradePrice } from './farePrice';
import { getFlexibleOffer } from './faresToShow';
import { generateTitles } from './fareTitles';
import { FlexName } from './FlexName';
import { FlexUpgradePrompt } from './FlexUpgradePrompt';
import { PriceNote, ReturnFareNote } from './PriceNote';
import { SelectFareButton } from './SelectFareButton';

const MAX_ICONS = 6;

interface SelectedFareProps extends FareOffer {
  fare: LegFareEstimate;
}

interface ConditionsRowProps extends FareOffer {
  fare?: LegFareEstimate;
  fareType: string;
  conditions: Conditions;
  price?: string;
}

const ConditionsRow = (props: ConditionsRowProps) => {
  const { leg, fare, fareType, conditions, price } = props;
  const t = useTranslations();
  const [isOpen, setIsOpen] = useState(false);
  const isFlexible = isFlexFare(fareType);
  const { cartTitle: name } = generateTitles({
    segments: leg.segments?.collection ?? [],
    fareType,
  });
  const details = t('NATIVE_COMP_CARDTRIPINFO_DETAILS');
  const icons = conditions.benefits
    .filter(({ isAvailable }) => isAvailable)
    .map(({ icon }) => icon);
  return (
    <View style={styles.conditions}>
      <Text variant="strong">{isFlexible ? <FlexName name={name} /> : conditions.title}</Text>
      <View style={styles.row}>
        <BenefitIcons icons={icons.slice(0, MAX_ICONS)} />
        {fare ? (
          <Link accessibilityLabel={`${details}: ${name}`} onPress={() => setIsOpen(true)}>
            {details}
          </Link>
        ) : (
          <Text>{details}</Text>
        )}
      </View>
      {isOpen && fare && price && (
        <FlexUpgradePrompt
          {...props}
          {...{ fare, price, name, isFlexible }}
          onClose={() => setIsOpen(false)}
        />
      )}
    </View>
  );
};

interface FlexibleFareRowProps extends SelectedFareProps {
  fareType: string;
  conditions?: Conditions;
}

const FlexibleFareRow = (props: FlexibleFareRowProps) => {
  const { leg, fare: plainFare, seats, conditions, fareType, ...otherProps } = props;
  const t = useTranslations();
  const offer = getFlexibleOffer(leg, plainFare.fareType ?? '', seats);
  const price = offer && getUpgradePrice(offer.price, offer.fare);
  return (
    <View style={styles.offer}>
      {conditions && (
        <View style={[styles.conditions, !offer && styles.unavailable]}>
          <ConditionsRow
            {...otherProps}
            {...{ leg, seats, fareType, conditions, price }}
            fare={offer?.fare}
          />
        </View>
      )}
      {offer && price ? (
        <SelectFareButton {...props} fare={offer.fare} price={price} />
      ) : (
        <Text tone="secondary">{t('NATIVE_BRANDED_FARE_CARD_UNAVAILABLE')}</Text>
      )}
      {offer && (
        <ReturnFareNote
          fare={offer.fare}
          isReturnPending={props.isReturnPending}
          style={styles.returnFareNote}
        />
      )}
    </View>
  );
};

export const SelectedFareConditions = (props: SelectedFareProps) => {
  const { fare, fareTypeBenefits = {}, showTUAPrice, isReturnPending } = props;
  const { fareType } = fare;
  const isFlexible = isFlexFare(fareType);
  const content = fareTypeBenefits[fareType ?? ''];
  const flexibleType = BrandedFareFlexibleTypesMap[fareType ?? ''];
  const conditions = isFlexible ? content?.flexibleConditions : content?.plainConditions;
  const price = getFarePrice(fare, showTUAPrice);
  return (
    <View>
      <View style={styles.selectedFare}>
        {conditions && fareType !== 'COACH_EC' && (
          <ConditionsRow {...props} {...{ conditions, price }} fareType={fareType ?? ''} />
        )}
        <SelectFareButton {...props} price={price} />
        <PriceNote {...{ fare, isReturnPending }} showTUATag={props.showTUATag} />
      </View>
      {flexibleType && (
        <FlexibleFareRow {...props} fareType={flexibleType} conditions={content?.flexibleOffer} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  selectedFare: { gap: 12, paddingHorizontal: 12, paddingBottom: 12 },
  conditions: { flexGrow: 1, gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  returnFareNote: { flexGrow: 1, flexShrink: 1 },
  unavailable: { opacity: 0.6 },
  offer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    padding: 12,
    backgroundColor: 'rgba(40, 74, 140, 0.07)',
  },
});
