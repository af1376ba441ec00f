/*
 * Shows payment components in two stages. Purchase lines, total and taxes are drawn at once from
 * fixed data, with no request needed. Pressing the open button dispatches a lookup of the demo
 * reservation, and a successful result replaces that button with a working payment form for the
 * cart found. The fixture purchases and the retrieved cart are independent, so the lines listed
 * above don't describe what the form charges.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';

import { CobrandAffiliationSpots } from '#/components/content/cobrand-spot';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { PurchaseLines } from '#/components/payment/PurchaseLines';
import { Taxes } from '#/components/payment/Taxes';
import { TotalRow } from '#/components/payment/TotalRow';
import { PaymentSection, usePayment } from '#/components/payment';
import { Text } from '#/components/text';
import { retrieveManageCart } from '#/flows/retrieveManageCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import { type AppDispatch, isFailure } from '#/store/asyncActions';

import { cartRecord, readCart, travelerRecord } from '#/models/cart/cartFixtures';
import { getPurchasesInCart } from '#/models/cart/purchases';
import { createPayableCart } from '#/store/payment/createPayableCart';

import type { SampleTexts } from './sampleTexts';
import { Section } from './Section';
import { styles } from './Storybook.styles';

const travelers = [travelerRecord(0, [0, 1]), travelerRecord(1, [0])];
/**
 * Runs once on import: the traveler records become a cart record, `readCart` turns that into a
 * cart model, and its travelers supply the purchases.
 */
const purchases = getPurchasesInCart(readCart(cartRecord(travelers)).getTravelerArray());
/**
 * The details add up to the total: 120 + 61.5 = 181.5. Keep them in step when changing either.
 */
const taxes = { totalTax: 181.5, taxDetails: { TUA: 120, IVA: 61.5 } };

/**
 * Used both to retrieve the cart and to build the payable cart, so both steps refer to the same
 * reservation.
 */
const demoHold = { pnrCode: 'APARTA', lastName: 'Rivera' };

/**
 * Split from Payments so that `usePayment` runs only once a cart exists; hooks can't be called
 * conditionally inside the parent.
 */
const Payment = ({ texts, cart }: { texts: SampleTexts; cart: CartPNR }) => {
  const payment = usePayment(createPayableCart({ cart, pnrUIModel: demoHold }));
  const [result, setResult] = useState('');
  const pay = async () => {
    const confirmation = await payment.pay();
    // A truthy confirmation counts as paid, and anything falsy shows the not-paid text.
    setResult(confirmation ? texts.paid : texts.notPaid);
  };
  return (
    <View>
      <PaymentSection payment={payment} hasBilling />
      <ButtonGeneral disabled={!payment.isReady} onPress={pay} style={styles.overlayButton}>
        {texts.payNow}
      </ButtonGeneral>
      <Text tone="secondary">{result}</Text>
      {payment.notices}
    </View>
  );
};

/** Really pays for the demo trip. The guide page of the local airline lists the test cards. */
export const Payments = ({ texts }: { texts: SampleTexts }) => {
  const dispatch = useDispatch<AppDispatch>();
  const [cart, setCart] = useState<CartPNR | null>(null);
  const open = async () => {
    const found = await dispatch(retrieveManageCart(demoHold));
    // On failure the cart stays null, so the open button remains and can be pressed again.
    if (!isFailure(found)) setCart(found);
  };
  return (
    <Section title={texts.payments}>
      <PurchaseLines purchases={purchases} />
      <TotalRow total={1234.5} points={1500} currencyCode="MXN" />
      <Taxes amount={taxes} />
      <CobrandAffiliationSpots flow="cki" />
      {cart ? (
        <Payment texts={texts} cart={cart} />
      ) : (
        <ButtonGeneral type="outline" color="QV_LIGHT_BLUE" onPress={open}>
          {texts.openPayment}
        </ButtonGeneral>
      )}
    </Section>
  );
};
