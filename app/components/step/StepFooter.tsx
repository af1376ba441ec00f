import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BookingCartIndicator } from '#/components/booking/BookingCartIndicator';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Link from '#/components/controls/link/Link';
import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import { PageFooter } from '#/components/page/PageFooter';
import { useAnnounceChanges } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { colors, metrics } from '#/config/theme';
import { useIsBusy } from '#/flows/engine/busyScreens';

import { PriceRow } from './PriceRow';
import { useStepContext } from './StepContext';
import { useAmountDue } from './useAmountDue';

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
  price?: Pick<ComponentProps<typeof PriceRow>, 'money' | 'points' | 'tone'>;
  /** A press on the price opens what is bought for it. */
  onPricePress?: () => unknown;
  /** The parts of the price stand above it, with their cents. */
  alwaysShowsCents?: boolean;
  /** Stands above everything else. */
  children?: ReactNode;
  /** Seats are being chosen, and count as the seat map has them. */
  isSelectingSeats?: boolean;
}

type AmountDueProps = Pick<Props, 'price' | 'alwaysShowsCents' | 'onPricePress'> & {
  title: string;
};

const AmountDue = ({ title, price, alwaysShowsCents, onPricePress }: AmountDueProps) => {
  const due = useAmountDue();
  const shown = price ? { currencyCode: due.currencyCode, ...price } : due;
  useAnnounceChanges(`${title} ${MessageFormat.formatPrice(shown.money, shown.currencyCode)}`);
  return (
    <View aria-live="polite">
      <PriceRow
        {...shown}
        title={title}
        alwaysShowsCents={alwaysShowsCents}
        onPress={onPricePress}
      />
    </View>
  );
};

interface BookingTotalProps extends Pick<Props, 'isSelectingSeats'> {
  /** Stands above the way on. */
  isFirst: boolean;
}

/** What the new booking costs so far. */
const BookingTotal = ({ isSelectingSeats, isFirst }: BookingTotalProps) => {
  const frame = useStepContext();
  const { money, currencyCode } = useAmountDue(isSelectingSeats);
  useAnnounceChanges(MessageFormat.formatPrice(money, currencyCode));
  // A step that the cart has opened closes onto it.
  const { isOpenedFromCart, cart } = frame.stepNumber ? frame : {};
  return (
    <View aria-live="polite" style={[styles.bar, isFirst ? styles.first : styles.last]}>
      <BookingCartIndicator
        isFareLock={cart?.isFareLockOfferSelected}
        total={money}
        currencyCode={currencyCode}
        onPress={isOpenedFromCart ? undefined : () => frame.openSummary(isSelectingSeats)}
      />
    </View>
  );
};

const ContinueButton = ({ text, isDisabled, onPress }: Props['button']) => {
  const isBusy = useIsBusy(useStepContext().cartId);
  return (
    <ButtonGeneral
      size="big"
      style={flexWithMinTextWidth}
      disabled={isDisabled}
      isLoading={isBusy}
      onPress={() => (isBusy ? undefined : onPress())}
    >
      {text}
    </ButtonGeneral>
  );
};

/** The bar at the lower edge of a step: what it costs, and the way on. */
export const StepFooter = ({
  button,
  otherButton,
  link,
  priceTitle,
  price,
  alwaysShowsCents,
  onPricePress,
  children,
  isSelectingSeats,
}: Props) => {
  const { stepNumber = 0 } = useStepContext();
  // Whoever chooses extras and pays reads first what that costs.
  const isTotalFirst = stepNumber >= 5;
  // The flights tell their own.
  const total = stepNumber > 2 && (
    <BookingTotal isSelectingSeats={isSelectingSeats} isFirst={isTotalFirst} />
  );
  return (
    <PageFooter>
      {isTotalFirst && total}
      <View style={styles.parts}>
        {(children || priceTitle) && (
          <View style={[styles.part, styles.words]}>
            {children}
            {priceTitle && (
              <AmountDue title={priceTitle} {...{ price, alwaysShowsCents, onPricePress }} />
            )}
          </View>
        )}
        <View style={[styles.part, styles.buttons]}>
          {otherButton && (
            <ButtonGeneral
              size="big"
              type="outline"
              color="QV_LIGHT_BLUE"
              style={flexWithMinTextWidth}
              onPress={otherButton.onPress}
            >
              {otherButton.text}
            </ButtonGeneral>
          )}
          <ContinueButton {...button} />
        </View>
      </View>
      {link && (
        <Link underline onPress={link.onPress} containerStyles={styles.link}>
          {link.text}
        </Link>
      )}
      {!isTotalFirst && total}
    </PageFooter>
  );
};

const styles = StyleSheet.create({
  // On a phone on its side the words stand beside the buttons, and leave the page its height.
  parts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  part: { flexGrow: 1, flexShrink: 1, flexBasis: 280 },
  words: { gap: 12 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  link: { alignSelf: 'center' },
  bar: { marginHorizontal: -metrics.padding, borderColor: colors.GREY_LIGHT_EXTRA },
  first: { marginTop: -metrics.padding, borderBottomWidth: 1 },
  last: { marginBottom: -metrics.padding, borderTopWidth: 1 },
});
