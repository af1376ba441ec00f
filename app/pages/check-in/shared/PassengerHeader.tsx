import { StyleSheet, View } from 'react-native';

import { Text, useTexts } from '#/components/text';
import type { KeyEnding } from '#/config/texts/translationKeys';
import { colors, metrics } from '#/config/theme';
import type { Flow } from '#/flows/engine/Flow';
import { FlowNames } from '#/flows/FlowNames';
import type { FormTraveler } from '#/models/cart/BookedInfantUIModel';

interface Props {
  traveler: FormTraveler;
  flowObject: Flow;
  /** The place among those who are asked, from 0, and their number. */
  passengerIndex: number;
  travelersNumber: number;
}

type PaxType = KeyEnding<'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_TYPE_'>;

const capital = (name?: string): string => (name ?? '').charAt(0).toUpperCase();

/** Whose turn it is, above the pages that ask each traveller for something. */
export const PassengerHeader = (props: Props) => {
  const { traveler, flowObject, passengerIndex, travelersNumber } = props;
  const t = useTexts();
  const { firstName, lastName, paxType } = traveler;
  const isClassified = flowObject.name === FlowNames.CHECKIN && 'classificationPaxType' in traveler;
  const type = ((isClassified && traveler.classificationPaxType) || paxType) as PaxType;
  return (
    <View style={styles.header}>
      <View aria-hidden style={styles.badge}>
        <Text variant="title" tone="light" maxFontSizeMultiplier={1.2}>
          {capital(firstName) + capital(lastName)}
        </Text>
      </View>
      <View style={styles.words}>
        <Text variant="title" level={1}>
          {traveler.getTravelerName()}
        </Text>
        <Text variant="caption" tone="quiet">
          {`${passengerIndex + 1}/${travelersNumber} · ${t(`NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_TYPE_${type}`)}`}
        </Text>
      </View>
    </View>
  );
};

const SIZE = 40;

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: metrics.padding,
    backgroundColor: colors.WHITE,
  },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    backgroundColor: colors.QV_LIGHT_BLUE,
  },
  words: { flex: 1 },
});
