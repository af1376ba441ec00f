import { memo, type Ref, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { GiftCardFields } from '#/components/form/cards/GiftCardForm';
import * as config from '#/components/form/cards/giftCardConfig';
import { isWalletBusy } from '#/components/form/cards/isWalletBusy';
import { useSchemaForm } from '#/components/form/engine/useSchemaForm';
import { type FormHandle, useFormik } from '#/components/form/useFormik';
import { useStableCallback } from '#/components/page/useStableCallback';
import { asText } from '#/components/form/validation/fieldValidator';
import { Text, useTranslations } from '#/components/text';
import { formatApiExpDateToCardDate } from '#/models/profile/cardHelpers';
import type { SavedCard } from '#/models/profile/savedCards';
import type { RootState } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';

import type { Contact } from '#/store/payment/payable';
import type { PaymentEntry } from '#/store/payment/paymentEntry';
import { getUnmaskedCard } from '#/store/payment/unmaskedCards';

/**
 * Fills in a card that is corrected. Its full number is known only if it was entered in this
 * session.
 */
const getInitialValues = (email: string, card?: SavedCard) => {
  const enteredCard = getUnmaskedCard(card);
  if (enteredCard?.kind === 'gift-card') return { ...config.defaultValues, ...enteredCard };
  if (!card) return { ...config.defaultValues, email };
  const { cardCode, expiryDate } = card;
  return {
    ...config.defaultValues,
    cardCode,
    expiryDate: formatApiExpDateToCardDate(expiryDate),
    email: card.email || email,
  };
};

interface Props {
  ref?: Ref<FormHandle>;
  card?: SavedCard;
  contact?: Contact;
  onEntryChange: (entry: PaymentEntry | undefined) => void;
}

export const NewGiftCardForm = memo(({ ref, card, contact, onEntryChange }: Props) => {
  const t = useTranslations();
  const email = useSelector((state: RootState) => getMember(state)?.passengerData.email);
  const [initialValues] = useState(() => getInitialValues(email || contact?.email || '', card));
  const form = useSchemaForm({
    initialValues,
    initialTouched: [],
    validationSchema: config.validationSchema,
  });
  const inputs = useFormik(form, { ...config, names: config.keys }, ref);
  const isEditable = !useSelector(isWalletBusy);
  const { values, isValid } = form;
  const reportEntry = useStableCallback(() =>
    onEntryChange(
      isValid
        ? {
            kind: 'gift-card',
            cardCode: asText(values.cardCode),
            expiryDate: asText(values.expiryDate),
            email: asText(values.email),
          }
        : undefined,
    ),
  );
  useEffect(reportEntry, [reportEntry, values, isValid]);
  return (
    <View>
      <Text style={styles.note}>{t('NATIVE_CHECKOUT_UATP_COVERS_TOTAL')}</Text>
      <GiftCardFields inputs={inputs} editable={isEditable} />
    </View>
  );
});

const styles = StyleSheet.create({ note: { marginBottom: 16 } });
