import { memo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import Touchable from '#/components/controls/touchable/Touchable';
import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import { Text, useTranslations, variants } from '#/components/text';
import { colors } from '#/config/theme';
import { getFareStyle } from '#/models/booking/brandedFareStyles';
import {
  BrandedFareFlexibleTypesMap,
  getReturnFareRestriction,
  isReturnFareAllowed,
} from '#/models/booking/brandedFares';
import type { FareType } from '#/models/booking/fareTypes';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';

import { useOptimisticToggle } from '../useOptimisticToggle';
import { BenefitIcons } from './BenefitIcons';
import { BenefitList } from './BenefitList';
import type { FareOffer } from './fareOffer';
import { SelectedFareConditions } from './SelectedFareConditions';
import { generateFareBenefits } from './generateFareBenefits';
import { getFarePrice } from './farePrice';
import { FareTag } from './FareTag';
import { useGenerateTitles } from './fareTitles';

const UNAVAILABLE = 'NATIVE_BRANDED_FARE_CARD_UNAVAILABLE';

interface BrandedFareCardProps extends FareOffer {
  family: FareType;
  fare?: LegFareEstimate;
  isSelected: boolean;
  onPress: (family: FareType, card: View | null) => void | Promise<void>;
}

const Name = ({ leg, family, isSelected }: BrandedFareCardProps) => {
  const t = useTranslations();
  const { title, subtitle, isColor } = useGenerateTitles({
    segments: leg.segments?.collection ?? [],
    fareType: family,
  });
  const { accent } = getFareStyle(family);
  const note = family === 'FIRST_FL' && getCabinNote(leg);
  return (
    <View style={styles.name}>
      <Text variant="title" color={accent}>
        {title && t(title)}
      </Text>
      {isSelected && note ? <Text tone="secondary">{t(note)}</Text> : null}
      {isSelected && subtitle ? (
        <Markdown
          styles={{
            paragraph: { ...variants.body, color: isColor ? colors.QV_ORANGE : accent },
          }}
        >
          {t(subtitle)}
        </Markdown>
      ) : null}
    </View>
  );
};

const getCabinNote = (leg: FareOffer['leg']) => {
  if (leg.hasAllAltivaLightSegments()) return 'NATIVE_EMPTY_MIDDLE_ROW_TOURIST_CABIN';
  return leg.hasMixedAltivaLightSegments() ? 'NATIVE_MIXED_CABIN' : undefined;
};

const getBenefits = ({ leg, family, fareTypeBenefits = {} }: BrandedFareCardProps) =>
  generateFareBenefits({
    fareTypeBenefits,
    segments: leg.segments?.collection ?? [],
    fareType: family,
  });

const Header = memo((props: BrandedFareCardProps) => {
  const { family, fare, fareTypeBenefits, showTUAPrice, isSelected, ribbon } = props;
  const { previouslySelectedFareType: previousFareType } = props;
  const t = useTranslations();
  const restriction =
    !isReturnFareAllowed(family, previousFareType) &&
    !isReturnFareAllowed(BrandedFareFlexibleTypesMap[family], previousFareType)
      ? getReturnFareRestriction(previousFareType)
      : undefined;
  return (
    <>
      <View style={[styles.row, styles.wrapping]}>
        <Name {...props} />
        {fare && (
          <FareTag
            fareType={fare.fareType ?? family}
            isRecommended={fareTypeBenefits?.[family]?.isRecommended ?? false}
            isOnSale={Boolean(fare.discounted || fare.saleStatus)}
            ribbon={ribbon}
          />
        )}
      </View>
      {!isSelected && (
        <View style={[styles.row, styles.wrapping]}>
          <BenefitIcons icons={getBenefits(props).icons} />
          {fare ? (
            <Text variant="caption" tone="secondary" style={styles.price}>
              {`${t('NATIVE_UPGRADE_FROM')} `}
              <Text variant="figure" color={getFareStyle(family).accent}>
                {getFarePrice(fare, showTUAPrice)}
              </Text>
            </Text>
          ) : (
            <Text tone="secondary" style={styles.price}>
              {t(restriction ? `NATIVE_BOOKING_RESULT_BOUND_${restriction}` : UNAVAILABLE)}
            </Text>
          )}
        </View>
      )}
    </>
  );
});

const Body = memo((props: BrandedFareCardProps & { fare: LegFareEstimate }) => (
  <View style={styles.body}>
    <View style={styles.benefits}>
      <BenefitList benefits={getBenefits(props).benefits} fareType={props.family} leg={props.leg} />
    </View>
    <SelectedFareConditions {...props} />
  </View>
));

export const BrandedFareCard = memo((props: BrandedFareCardProps) => {
  const { family, fare, isSelected, onPress } = props;
  const card = useRef<View>(null);
  const [looksOpen, press] = useOptimisticToggle(isSelected, () => onPress(family, card.current));
  const { background, border, accent } = getFareStyle(family);
  return (
    <View
      ref={card}
      style={[
        styles.card,
        { backgroundColor: background, borderColor: looksOpen ? accent : border },
        !fare && styles.soldOut,
      ]}
    >
      <Touchable
        disabled={!fare}
        aria-expanded={looksOpen}
        onPress={press}
        style={[styles.header, isSelected && styles.openHeader]}
      >
        <Header {...props} />
      </Touchable>
      {isSelected && fare && <Body {...props} fare={fare} />}
    </View>
  );
});

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 12, overflow: 'hidden' },
  soldOut: { backgroundColor: colors.GREY_BACKGROUND },
  header: { minHeight: 70, justifyContent: 'center', gap: 8, padding: 12 },
  openHeader: { minHeight: 48 },
  row: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', gap: 8 },
  wrapping: { flexWrap: 'wrap' },
  name: { ...flexWithMinTextWidth, gap: 2 },
  price: { flexShrink: 1, marginLeft: 'auto', textAlign: 'right' },
  body: { gap: 16 },
  benefits: { paddingHorizontal: 12 },
});
