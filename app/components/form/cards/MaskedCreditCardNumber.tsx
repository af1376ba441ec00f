import { memo } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import TranslateManager from '#/config/TranslateManager';
import { colors, fonts, metrics } from '#/config/theme';

interface Props {
  /** The masked number from the profile, such as "411111XXXXXX1234". */
  maskedCreditCard?: string;
  lastDigits?: string;
  cardNumberRowStyle?: StyleProp<ViewStyle>;
  circleStyle?: StyleProp<ViewStyle>;
  circleContainerStyle?: StyleProp<ViewStyle>;
  cardNumberTextStyle?: StyleProp<TextStyle>;
}

const DOTS = [0, 1, 2, 3];
const DOT_GROUPS = [0, 1, 2];

const MaskedCreditCardNumberView = ({
  maskedCreditCard = '000000000000XXXX',
  lastDigits = maskedCreditCard.slice(-4),
  cardNumberRowStyle,
  circleStyle,
  circleContainerStyle,
  cardNumberTextStyle,
}: Props) => {
  return (
    <View
      accessible
      aria-label={TranslateManager.get('NATIVE_FORM_CARD_ENDING_IN', { data: lastDigits })}
      role="img"
      style={[styles.row, cardNumberRowStyle]}
    >
      {DOT_GROUPS.map((group) => (
        <View key={group} style={[styles.circleContainer, circleContainerStyle]}>
          {DOTS.map((dot) => (
            <View key={dot} style={[styles.circle, circleStyle]} />
          ))}
        </View>
      ))}
      <Text fsClass="fs-exclude" id="SavedCcard" style={[styles.text, cardNumberTextStyle]}>
        {lastDigits}
      </Text>
    </View>
  );
};

export const MaskedCreditCardNumber = memo(MaskedCreditCardNumberView);

const scaled = metrics.getScaledRoundedValue;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: scaled(25),
  },
  circleContainer: { flexDirection: 'row', justifyContent: 'space-around', width: scaled(52) },
  circle: {
    width: scaled(8),
    height: scaled(8),
    borderRadius: scaled(4),
    backgroundColor: colors.GREY_LIGHT,
  },
  text: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontLarge,
    fontVariant: ['tabular-nums'],
  },
});
