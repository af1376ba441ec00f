import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Link } from '#/components/controls/link';
import { colors, fonts, metrics } from '#/config/theme';

import { Price } from './Price';
import { useFrame } from './StepContext';
import { useDue } from './useDue';

interface Action {
  text: string;
  onPress: () => unknown;
}

interface Props {
  /** The way on. It waits by itself while the cart is saved and the next step gets ready. */
  button: Action & { isDisabled?: boolean };
  /** Another answer, at the left of the button. */
  otherButton?: Action;
  /** A way around the step. */
  link?: Action;
  /** Names the price that is shown. Without it none is. */
  priceTitle?: string;
  /** A part of what is to be paid, in place of all of it. */
  price?: { money: number; points?: number };
  /** Stands above everything else. */
  children?: ReactNode;
}

const PriceRow = ({
  priceTitle,
  price,
  isShort,
}: Pick<Props, 'priceTitle' | 'price'> & { isShort?: boolean }) => {
  const due = useDue();
  const shown = price ? { currencyCode: due.currencyCode, ...price } : due;
  return (
    <View style={styles.priceRow}>
      <Text style={styles.priceTitle}>{priceTitle}</Text>
      <Price {...shown} isShort={isShort} />
    </View>
  );
};

/** The bar at the lower edge of a step: what it costs, and the way on. */
export const StepFooter = ({ button, otherButton, link, priceTitle, price, children }: Props) => {
  const { isBusy } = useFrame();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom, metrics.padding) }]}>
      {children}
      {priceTitle && <PriceRow {...{ priceTitle, price }} isShort={button.isDisabled} />}
      <View style={styles.buttons}>
        {otherButton && (
          <ButtonGeneral
            type="outline"
            color="QV_LIGHT_BLUE"
            style={styles.button}
            onPress={otherButton.onPress}
          >
            {otherButton.text}
          </ButtonGeneral>
        )}
        <ButtonGeneral
          style={styles.button}
          disabled={button.isDisabled}
          isLoading={isBusy}
          onPress={() => (isBusy ? undefined : button.onPress())}
        >
          {button.text}
        </ButtonGeneral>
      </View>
      {link && (
        <Link underline onPress={link.onPress} containerStyles={styles.link}>
          {link.text}
        </Link>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    gap: 12,
    paddingTop: metrics.padding,
    paddingHorizontal: metrics.padding,
    backgroundColor: colors.WHITE,
    borderTopLeftRadius: metrics.borderRadius,
    borderTopRightRadius: metrics.borderRadius,
    boxShadow: '0 -2px 12px rgba(12, 31, 63, 0.1)',
  },
  priceRow: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: 12,
  },
  priceTitle: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontSmall,
  },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
  link: { alignSelf: 'center' },
});
