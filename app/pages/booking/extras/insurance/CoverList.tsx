import { Image, StyleSheet, View } from 'react-native';

import { CheckboxRow } from '#/components/extras/CheckboxRow';
import type { InsuredTraveler } from '#/models/rules/covers';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { images } from '#/config/theme/images';

import {
  type CoverGroup,
  findCover,
  findSharedCover,
  getGroupState,
  toggleGroup,
  toggleGroupForAll,
} from './coverGroups';
import { InsuranceChubbCard } from './InsuranceChubbCard';

const BENEFITS = [
  ['BOOKING_INSURANCE_BAGGAGE_ICON', 'NATIVE_BOOKING_TRAVEL_INSURANCE_BAGGAGE_PROTECTION'],
  ['BOOKING_INSURANCE_AIRPLANE_ICON', 'NATIVE_BOOKING_TRAVEL_INSURANCE_TRIP_CANCELATION'],
  ['BOOKING_INSURANCE_AMBULANCE_ICON', 'NATIVE_BOOKING_TRAVEL_INSURANCE_MEDICAL'],
  ['BOOKING_INSURANCE_AMBULANCE_ICON', 'NATIVE_BOOKING_TRAVEL_INSURANCE_EMERGENCY'],
  ['BOOKING_INSURANCE_HOTEL_ICON', 'NATIVE_BOOKING_TRAVEL_INSURANCE_LODGING'],
] as const;

const Benefits = () => {
  const t = useTranslations();
  return BENEFITS.map(([icon, text]) => (
    <View key={text} style={styles.benefit}>
      <Image source={images[icon]} resizeMode="contain" style={styles.icon} />
      <Text style={styles.benefitText}>{t(text)}</Text>
    </View>
  ));
};

interface Props {
  travelers: readonly InsuredTraveler[];
  group: CoverGroup;
  onChange: (travelers: readonly InsuredTraveler[]) => void;
}

export const CoverList = ({ travelers, group, onChange }: Props) => {
  const t = useTranslations();
  const covers = travelers.map((insured) => findCover(insured, group));
  const sharedCover = findSharedCover(travelers, group);
  if (!sharedCover) return null;
  return (
    <InsuranceChubbCard
      checked={getGroupState(travelers, group)}
      type={sharedCover.code}
      passengersSelected={covers.filter((cover) => cover?.isPaid || cover?.isSelected).length}
      pricePerPassenger={sharedCover.price}
      onChange={() => onChange(toggleGroupForAll(travelers, group))}
    >
      {group === 'basic' && <Benefits />}
      {travelers.map((insured, index) => {
        const cover = covers[index];
        return (
          <CheckboxRow
            key={insured.travelerIndex}
            isRound
            name={insured.name}
            detail={
              cover?.isPaid
                ? t('NATIVE_BOOKING_CART_INCLUDED')
                : MessageFormat.formatCurrency((cover ?? sharedCover).price)
            }
            tag={
              (cover?.code === 'SXP' || cover?.code === 'SEP') && (
                <Image
                  accessible={false}
                  source={images.BOOKING_TRAVEL_INSURANCE_SHIELD}
                  resizeMode="contain"
                  style={styles.shield}
                />
              )
            }
            isChecked={cover !== undefined && (cover.isPaid || cover.isSelected)}
            isLocked={!cover || cover.isPaid}
            onPress={() =>
              onChange(
                travelers.map((traveler) =>
                  traveler === insured ? toggleGroup(traveler, group) : traveler,
                ),
              )
            }
          />
        );
      })}
    </InsuranceChubbCard>
  );
};

const styles = StyleSheet.create({
  benefit: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 28 },
  benefitText: { flex: 1 },
  shield: { width: 16, height: 16 },
  icon: { width: 22, height: 22 },
});
