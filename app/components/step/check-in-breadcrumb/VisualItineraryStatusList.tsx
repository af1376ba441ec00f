import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { type ColorKey, colors, metrics } from '#/config/theme';

import Touchable from '#/components/controls/touchable/Touchable';

export interface StepEntry {
  step: number;
  title: string;
  onPress: () => unknown;
  isUnreachable?: boolean;
}

interface Props {
  step: number;
  list: readonly StepEntry[];
  closeHeader?: () => void;
  isLegStandByReservation: boolean;
}

const LAST_STEP = 5;
const SEATS_AND_BAGS = [2, 3];

const getColor = (step: number, current: number): ColorKey => {
  if (step === current) return 'WHITE';
  return step < current ? 'WHITE_60_ALPHA' : 'WHITE_30_ALPHA';
};

const VisualItineraryStatusList = ({
  step: current,
  list,
  closeHeader,
  isLegStandByReservation,
}: Props) => (
  <View>
    {list.map(({ step, title, onPress, isUnreachable }) => {
      const isBlocked = isUnreachable || (isLegStandByReservation && SEATS_AND_BAGS.includes(step));
      return (
        <Touchable
          key={step}
          disabled={step >= current || isBlocked}
          onPress={() => {
            onPress();
            closeHeader?.();
          }}
          aria-current={step === current}
          style={[styles.row, step !== LAST_STEP && styles.separated]}
        >
          <Text
            variant={step === current ? 'figure' : 'lead'}
            color={colors[getColor(step, current)]}
          >
            {`${step}  ${title}`}
          </Text>
        </Touchable>
      );
    })}
  </View>
);

export default VisualItineraryStatusList;

const styles = StyleSheet.create({
  row: {
    height: metrics.scale(50),
    justifyContent: 'center',
    marginHorizontal: 16,
  },
  separated: {
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.WHITE_30_ALPHA,
  },
});
