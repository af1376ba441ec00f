import { Animated, StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { Initials } from '#/components/layout/Initials';
import { Text, useTranslations } from '#/components/text';
import type { KeyEnding } from '#/config/texts/translationKeys';
import { colors, metrics } from '#/config/theme';
import type { Flow } from '#/flows/engine/Flow';
import { FlowNames } from '#/flows/FlowNames';
import type { FormTraveler } from '#/models/cart/BookedInfantUIModel';

import { canExpandHeader } from './canExpandHeader';

interface Props {
  traveler: FormTraveler;
  flowObject: Flow;
  passengerIndex: number;
  travelersNumber: number;
}

type PaxType = KeyEnding<'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_TYPE_'>;

const PassengerPosition = ({ traveler, flowObject, passengerIndex, travelersNumber }: Props) => {
  const t = useTranslations();
  const isClassified = flowObject.name === FlowNames.CHECKIN && 'classificationPaxType' in traveler;
  const type = ((isClassified && traveler.classificationPaxType) || traveler.paxType) as PaxType;
  return (
    <View style={styles.container}>
      <Icon name="PEOPLE" color="QV_BRAND_BLUE" size={11} lineHeight={20} />
      <Text>{`${passengerIndex + 1}/${travelersNumber}`}</Text>
      <View style={styles.line} />
      <Text tone="secondary">{t(`NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_TYPE_${type}`)}</Text>
    </View>
  );
};

const TOPIC = { dataSet: { topic: true } };

const CompactHeader = (props: Props) => (
  <View style={[styles.header, styles.low]}>
    <Initials person={props.traveler} size={COLLAPSED_INITIALS_SIZE} color="QV_LIGHT_BLUE" />
    <View style={styles.text}>
      <PassengerPosition {...props} />
      <Text variant="title" level={2} {...TOPIC}>
        {props.traveler.getTravelerName()}
      </Text>
    </View>
  </View>
);

const CollapsingPassengerHeader = ({ y, ...props }: Props & { y: Animated.Value }) => {
  const interpolate = (from: number, to: number, until = SHRINK_DISTANCE) =>
    y.interpolate({ inputRange: [0, until], outputRange: [from, to], extrapolate: 'clamp' });
  // The collapsed header is the lower part of the expanded one.
  const initialsTransform = [
    { translateY: interpolate(0, SHRINK_DISTANCE / 2) },
    { scale: interpolate(1, COLLAPSED_INITIALS_SIZE / EXPANDED_INITIALS_SIZE) },
  ];
  const nameTransform = [
    { translateY: interpolate(0, (SHRINK_DISTANCE - POSITION_HEIGHT) / 2) },
    { translateX: interpolate(0, COLLAPSED_INITIALS_SIZE - EXPANDED_INITIALS_SIZE) },
  ];
  return (
    <View style={[styles.header, { height: EXPANDED_HEIGHT }]}>
      <Animated.View style={{ transform: initialsTransform, transformOrigin: 'left' }}>
        <Initials person={props.traveler} size={EXPANDED_INITIALS_SIZE} color="QV_LIGHT_BLUE" />
      </Animated.View>
      <View style={styles.text}>
        <Animated.View style={{ opacity: interpolate(1, 0, SHRINK_DISTANCE / 2) }}>
          <PassengerPosition {...props} />
        </Animated.View>
        <Animated.View style={{ transform: nameTransform }}>
          <Text variant="title" level={2} {...TOPIC} numberOfLines={2}>
            {props.traveler.getTravelerName()}
          </Text>
        </Animated.View>
      </View>
    </View>
  );
};

export const getPassengerHeaderProps = (props: Props) =>
  canExpandHeader()
    ? {
        collapsingHeader: {
          height: EXPANDED_HEIGHT,
          minHeight: EXPANDED_HEIGHT - SHRINK_DISTANCE,
          render: (y: Animated.Value) => <CollapsingPassengerHeader y={y} {...props} />,
        },
      }
    : { header: <CompactHeader {...props} /> };

const { scale } = metrics;

const EXPANDED_HEIGHT = scale(100);
const SHRINK_DISTANCE = scale(50);
const EXPANDED_INITIALS_SIZE = scale(64);
const COLLAPSED_INITIALS_SIZE = scale(36);
const POSITION_HEIGHT = scale(20);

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
  text: { flex: 1 },
  container: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  line: { width: StyleSheet.hairlineWidth, height: 10, backgroundColor: colors.GREY },
});
