import { Animated, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { Initials } from '#/components/layout/Initials';
import { Text, useTexts } from '#/components/text';
import type { KeyEnding } from '#/config/texts/translationKeys';
import { colors, metrics } from '#/config/theme';
import type { Flow } from '#/flows/engine/Flow';
import { FlowNames } from '#/flows/FlowNames';
import type { FormTraveler } from '#/models/cart/BookedInfantUIModel';

import { canHeadBeTall } from './canHeadBeTall';

interface Props {
  traveler: FormTraveler;
  flowObject: Flow;
  /** The place among those who are asked, from 0, and their number. */
  passengerIndex: number;
  travelersNumber: number;
}

type PaxType = KeyEnding<'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_TYPE_'>;

const Place = ({ traveler, flowObject, passengerIndex, travelersNumber }: Props) => {
  const t = useTexts();
  const isClassified = flowObject.name === FlowNames.CHECKIN && 'classificationPaxType' in traveler;
  const type = ((isClassified && traveler.classificationPaxType) || traveler.paxType) as PaxType;
  return (
    <View style={styles.place}>
      <Icon name="PEOPLE" color="QV_BRAND_BLUE" size={11} lineHeight={20} />
      <Text>{`${passengerIndex + 1}/${travelersNumber}`}</Text>
      <View style={styles.line} />
      <Text tone="quiet">{t(`NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_TYPE_${type}`)}</Text>
    </View>
  );
};

/** Steps for one traveller after the other have one title: in a browser the name is said with it. */
const TOPIC = { dataSet: { topic: true } };

/** The head as low as it gets, from the start. */
const LowHeader = (props: Props) => (
  <View style={[styles.header, styles.low]}>
    <Initials person={props.traveler} size={SMALL} color="QV_LIGHT_BLUE" />
    <View style={styles.words}>
      <Place {...props} />
      <Text variant="title" level={2} {...TOPIC}>
        {props.traveler.getTravelerName()}
      </Text>
    </View>
  </View>
);

const TallHeader = ({ y, ...props }: Props & { y: Animated.Value }) => {
  const follow = (from: number, to: number, until = WAY) =>
    y.interpolate({ inputRange: [0, until], outputRange: [from, to], extrapolate: 'clamp' });
  // The low head is the lower part of the tall one.
  const badge = [{ translateY: follow(0, WAY / 2) }, { scale: follow(1, SMALL / LARGE) }];
  const name = [
    { translateY: follow(0, (WAY - PLACE) / 2) },
    { translateX: follow(0, SMALL - LARGE) },
  ];
  return (
    <View style={[styles.header, { height: TALL }]}>
      <Animated.View style={{ transform: badge, transformOrigin: 'left' }}>
        <Initials person={props.traveler} size={LARGE} color="QV_LIGHT_BLUE" />
      </Animated.View>
      <View style={styles.words}>
        <Animated.View style={{ opacity: follow(1, 0, WAY / 2) }}>
          <Place {...props} />
        </Animated.View>
        <Animated.View style={{ transform: name }}>
          <Text variant="title" level={2} {...TOPIC} numberOfLines={2}>
            {props.traveler.getTravelerName()}
          </Text>
        </Animated.View>
      </View>
    </View>
  );
};

/** Whose turn it is, above the pages that ask each traveller for something. It shrinks while they scroll. */
export const describePassenger = (props: Props) =>
  canHeadBeTall()
    ? {
        head: {
          height: TALL,
          minHeight: TALL - WAY,
          draw: (y: Animated.Value) => <TallHeader y={y} {...props} />,
        },
      }
    : { header: <LowHeader {...props} /> };

const { scale: scaled } = metrics;

const TALL = scaled(100);
/** How far the head shrinks. */
const WAY = scaled(50);
const LARGE = scaled(64);
const SMALL = scaled(36);
/** Of the line above the name. */
const PLACE = scaled(20);

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: metrics.padding,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.GREY_LIGHT,
    backgroundColor: colors.WHITE,
  },
  low: { paddingVertical: 8 },
  words: { flex: 1 },
  place: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  line: { width: StyleSheet.hairlineWidth, height: 10, backgroundColor: colors.GREY },
});
