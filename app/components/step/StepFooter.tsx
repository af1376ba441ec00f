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
  button: Action & { isDisabled?: boolean };
  otherButton?: Action;
  link?: Action;
  priceTitle?: string;
  price?: Pick<ComponentProps<typeof PriceRow>, 'money' | 'points' | 'tone'>;
  onPricePress?: () => unknown;
  alwaysShowsCents?: boolean;
  children?: ReactNode;
  isSelectingSeats?: boolean;
}

type AmountDueProps = Pick<Props, 'price' | 'alwaysShowsCents' | 'onPricePress'> & {
  title: string;
};

const AmountDue = ({ title, price, alwaysShowsCents, onPricePress }: AmountDueProps) => {
  const due = useAmountDue();
  const displayedPrice = price ? { currencyCode: due.currencyCode, ...price } : due;
  useAnnounceChanges(
    `${title} ${MessageFormat.formatPrice(displayedPrice.money, displayedPrice.currencyCode)}`,
  );
  return (
    <View aria-live="polite">
      <PriceRow
        {...displayedPrice}
        title={title}
        alwaysShowsCents={alwaysShowsCents}
        onPress={onPricePress}
      />
    </View>
  );
};

interface BookingTotalProps extends Pick<Props, 'isSelectingSeats'> {
  isFirst: boolean;
}

const BookingTotal = ({ isSelectingSeats, isFirst }: BookingTotalProps) => {
  const step = useStepContext();
  const { money, currencyCode } = useAmountDue(isSelectingSeats);
  useAnnounceChanges(MessageFormat.formatPrice(money, currencyCode));
  // A step that was opened from the cart returns there when it closes, so it must not open the cart
  // again.
  const { isOpenedFromCart, cart } = step.stepNumber ? step : {};
  return (
    <View aria-live="polite" style={[styles.bar, isFirst ? styles.first : styles.last]}>
      <BookingCartIndicator
        isFareLock={cart?.isFareLockOfferSelected}
        total={money}
        currencyCode={currencyCode}
        onPress={isOpenedFromCart ? undefined : () => step.openSummary(isSelectingSeats)}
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
  const isTotalFirst = stepNumber >= 5;
  // The flight results show their own prices.
  const total = stepNumber > 2 && (
    <BookingTotal isSelectingSeats={isSelectingSeats} isFirst={isTotalFirst} />
  );
  return (
    <PageFooter>
      {isTotalFirst && total}
      <View style={styles.parts}>
        {(children || priceTitle) && (
          <View style={[styles.part, styles.text]}>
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
  parts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  part: { flexGrow: 1, flexShrink: 1, flexBasis: 280 },
  text: { gap: 12 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  link: { alignSelf: 'center' },
  bar: { marginHorizontal: -metrics.padding, borderColor: colors.GREY_LIGHT_EXTRA },
  first: { marginTop: -metrics.padding, borderBottomWidth: 1 },
  last: { marginBottom: -metrics.padding, borderTopWidth: 1 },
});
