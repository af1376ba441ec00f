import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { AmountRow } from '#/components/layout/AmountRow';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { SectionSeparator } from '#/components/layout/SectionSeparator';
import { BillingAddress } from '#/components/payment/BillingAddress';
import { PaidCardsImagesEnum } from '#/components/payment/paymentMethods';
import { PaymentImage } from '#/components/payment/PaymentImage';
import { formatPurchaseTotal, PurchaseLines } from '#/components/payment/PurchaseLines';
import { Taxes } from '#/components/payment/Taxes';
import { TotalRow } from '#/components/payment/TotalRow';
import { Page } from '#/components/page/Page';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { Text, useTranslations } from '#/components/text';
import { formatDateXLarge } from '#/config/dates';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { sumAmounts } from '#/models/base/money';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { DiscountTotals } from '#/models/cart/confirmationCarts';
import { ManageConfirmationUIModel, type PaymentConfirmation } from '#/models/cart/confirmations';
import { getConfirmedPurchases, getFlightsPrice } from '#/models/cart/purchases';
import type { HoldFares } from '#/models/trips/holdFares';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { RootState } from '#/store/asyncActions';
import { getLanguage } from '#/store/sessionSelectors';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';

import { Flights } from '../shared/Flights';
import { getNameWithInfant } from '../shared/travelers';
import { DiscountRows, getTotalDiscount } from './DiscountRows';
import { styles } from './PaymentDetails.styles';
import { Extras, Seats } from './Purchases';
import { SendReceipt } from './SendReceipt';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    PAYMENT_DETAILS: {
      pnrCode: string;
      heldTrip?: { cart: CartPNR; fares?: HoldFares | null };
    };
  }
}

const Method = ({ confirmation }: { confirmation: PaymentConfirmation }) => {
  const t = useTranslations();
  const [payment] = confirmation.paymentSummary ?? [];
  if (!payment) return null;
  const cardType = 'cardType' in payment ? payment.cardType : undefined;
  const picture = cardType && PaidCardsImagesEnum[cardType];
  const number = 'maskedCcNumber' in payment ? payment.maskedCcNumber : undefined;
  return (
    <>
      <View style={styles.method}>
        <Text variant="title" level={2} style={styles.name}>
          {t('NATIVE_PAYMENT_DETAILS_PAYMENT_METHOD')}
        </Text>
        {picture && <PaymentImage name={picture} width={44} />}
        {number && <Text tone="secondary">{`**** ${number.slice(-4)}`}</Text>}
      </View>
      {'billingAddress' in payment && <BillingAddress address={payment.billingAddress} />}
    </>
  );
};

const Trip = ({ pnr }: { pnr: PNRUIModel }) => {
  return (
    <View>
      <Text variant="title" level={2}>{`#${pnr.pnrCode}`}</Text>
      <Text tone="secondary">{pnr.getTravelers().map(getNameWithInfant).join(', ')}</Text>
    </View>
  );
};

const PaymentDetails = ({ pnrCode, heldTrip }: PropsOf<'PAYMENT_DETAILS'>) => {
  const confirmation = useSelector(
    ({ confirmation: { confirmationModel } }: RootState) => confirmationModel,
  );
  const pnr = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, pnrCode));
  const language = useSelector(getLanguage);
  const t = useTranslations();
  useTrackScreenView('paymentDetails');
  if (!confirmation) return <Page />;
  const { cart, points, transactionTime } = confirmation;
  const { total = 0, currencyCode } = cart.currencyTotal;
  const purchases = getConfirmedPurchases(confirmation);
  const reductions: DiscountTotals =
    confirmation instanceof ManageConfirmationUIModel ? confirmation.cart : {};
  const restOfFlights = getFlightsPrice(
    sumAmounts([total, getTotalDiscount(reductions)]),
    purchases,
  );
  return (
    <Page
      header={
        <AmountRow
          name={<Text tone="inverse">{t('NATIVE_CHECKOUT_TOTAL_COST')}</Text>}
          amount={
            <Text variant="figure" tone="inverse">
              {formatPurchaseTotal(total, points.total, currencyCode)}
            </Text>
          }
          style={styles.paid}
        />
      }
    >
      <Card padding={16} style={[softShadow, styles.receipt]}>
        {heldTrip && pnr && <Trip pnr={pnr} />}
        {heldTrip && pnr && <Flights pnr={pnr} cart={heldTrip.cart} fares={heldTrip.fares} />}
        {!heldTrip && <PurchaseLines purchases={[]} total={restOfFlights} />}
        <Seats purchases={purchases} />
        <Extras purchases={purchases} />
        <DiscountRows {...reductions} />
      </Card>
      <Card padding={16} style={[softShadow, styles.receipt]}>
        {transactionTime && (
          <Text variant="lead">{formatDateXLarge(transactionTime, language)}</Text>
        )}
        <Method confirmation={confirmation} />
        <SectionSeparator />
        <View>
          <TotalRow total={total} points={points.total} currencyCode={currencyCode} />
          <Taxes amount={cart.currencyTotal} />
        </View>
      </Card>
      {pnr && (
        <Card padding={16} style={[softShadow, styles.receipt]}>
          <SendReceipt pnr={pnr} />
          <Text tone="secondary">{t('NATIVE_PAYMENT_DETAILS_INVOICE')}</Text>
        </Card>
      )}
    </Page>
  );
};

PaymentDetails.navigatorOptions = createTopBar({ title: 'NATIVE_PAGETITLE_PAYMENT_DETAILS' });

export default PaymentDetails;
