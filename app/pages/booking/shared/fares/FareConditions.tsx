import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Link } from '#/components/controls/link';
import { Text, useTexts } from '#/components/text';
import { colors } from '#/config/theme';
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
import { PriceNote, WayBackNote } from './PriceNote';
import { TakeFare } from './TakeFare';

const MOST_ICONS = 6;

interface PickedFareProps extends FareOffer {
  fare: LegFareEstimate;
}

interface ConditionsRowProps extends PickedFareProps {
  conditions: Conditions;
  price: string;
}

/** What holds for changes and refunds, in short; the details tell it in full. */
const ConditionsRow = (props: ConditionsRowProps) => {
  const { leg, fare, conditions } = props;
  const t = useTexts();
  const [isOpen, setIsOpen] = useState(false);
  const isFlexible = isFlexFare(fare.fareType);
  const { cartTitle: name } = generateTitles({
    segments: leg.segments?.collection ?? [],
    fareType: fare.fareType ?? '',
  });
  return (
    <View style={styles.conditions}>
      <Text variant="strong">{isFlexible ? <FlexName name={name} /> : conditions.title}</Text>
      <View style={styles.row}>
        <BenefitIcons icons={conditions.benefits.slice(0, MOST_ICONS).map(({ icon }) => icon)} />
        <Link
          accessibilityLabel={`${t('NATIVE_COMP_CARDTRIPINFO_DETAILS')}: ${name}`}
          onPress={() => setIsOpen(true)}
        >
          {t('NATIVE_COMP_CARDTRIPINFO_DETAILS')}
        </Link>
      </View>
      {isOpen && (
        <FlexUpgradePrompt {...props} {...{ name, isFlexible }} onClose={() => setIsOpen(false)} />
      )}
    </View>
  );
};

/** The same fare with free changes, for a little more. */
const FlexibleOffer = (props: PickedFareProps & { conditions?: Conditions }) => {
  const { leg, fare, seats, conditions } = props;
  const t = useTexts();
  const offer = getFlexibleOffer(leg, fare.fareType ?? '', seats);
  const price = offer && getUpgradePrice(offer.price, offer.fare);
  return (
    <View style={styles.offer}>
      {conditions && offer && price && (
        <ConditionsRow {...props} fare={offer.fare} conditions={conditions} price={price} />
      )}
      {offer && price ? (
        <TakeFare {...props} fare={offer.fare} price={price} look="upgrade" />
      ) : (
        <Text tone="quiet">{t('NATIVE_BRANDED_FARE_CARD_UNAVAILABLE')}</Text>
      )}
      {offer && (
        <View style={styles.wayBack}>
          <WayBackNote fare={offer.fare} leadsBack={props.leadsBack} />
        </View>
      )}
    </View>
  );
};

/** What holds for the picked fare, the way to take it, and its flexible form. */
export const FareConditions = (props: PickedFareProps) => {
  const { fare, fareTypeBenefits = {}, showTUAPrice, leadsBack } = props;
  const { fareType } = fare;
  const isFlexible = isFlexFare(fareType);
  const content = fareTypeBenefits[fareType ?? ''];
  const conditions = isFlexible ? content?.flexibleConditions : content?.plainConditions;
  const price = getFarePrice(fare, showTUAPrice);
  return (
    <View>
      <View style={styles.own}>
        {conditions && fareType !== 'COACH_EC' && (
          <ConditionsRow {...props} conditions={conditions} price={price} />
        )}
        <TakeFare {...props} price={price} />
        <PriceNote {...{ fare, price, leadsBack }} showTUATag={props.showTUATag} />
      </View>
      {BrandedFareFlexibleTypesMap[fareType ?? ''] && (
        <FlexibleOffer {...props} conditions={content?.flexibleOffer} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  own: { gap: 12, paddingHorizontal: 12, paddingBottom: 12 },
  conditions: { flexGrow: 1, gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  wayBack: { flexGrow: 1 },
  offer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    padding: 12,
    backgroundColor: colors.QV_LIGHT_GREEN,
  },
});
