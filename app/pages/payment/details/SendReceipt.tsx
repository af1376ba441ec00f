import { useState } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { KeyboardTypes } from '#/components/form/keyboard-types';
import { UIInputText } from '#/components/form/text/UIInputText';
import { asText } from '#/components/form/validation/fieldValidator';
import { fieldValidators } from '#/components/form/validation/fieldValidators';
import { Text, useTexts } from '#/components/text';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { sendEmailItineraryRequest } from '#/store/api/boardingPassActions';
import { type AppDispatch, isFailure, type RootState } from '#/store/asyncActions';
import { getLanguage, getMember, getStorefront } from '#/store/sessionSelectors';

import { styles } from './PaymentDetails.styles';

const isAddress = (value: unknown): boolean => fieldValidators.genericEmail(value) === undefined;

/** Sends the receipt to an address, a member's own to begin with. */
export const SendReceipt = ({ pnr }: { pnr: PNRUIModel }) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const storefront = useSelector(getStorefront);
  const language = useSelector(getLanguage);
  const ownAddress = useSelector((state: RootState) => getMember(state)?.passengerData.email ?? '');
  const [address, setAddress] = useState(ownAddress);
  const [sentTo, setSentTo] = useState('');
  const send = async () => {
    const answer = await dispatch(
      sendEmailItineraryRequest(storefront, language, address, pnr.lastName ?? '', pnr.pnrCode),
    );
    if (!isFailure(answer)) setSentTo(address);
  };
  return (
    <View style={styles.section}>
      <UIInputText
        label={t('NATIVE_ADD_CARD_EMAIL_LABEL')}
        value={address}
        onChangeText={(value) => setAddress(asText(value))}
        validateInput={isAddress}
        keyboardType={KeyboardTypes.EMAIL_ADDRESS}
        autoComplete="email"
      />
      <ButtonGeneral
        requireInternet
        disabled={!isAddress(address) || address === sentTo}
        onPress={send}
      >
        {t('NATIVE_PAYMENT_DETAILS_SEND_BY_MAIL')}
      </ButtonGeneral>
      {sentTo !== '' && (
        <Text role="status" tone="good" center>
          {t('NATIVE_PAYMENT_DETAILS_ALERT_TITLE')}
        </Text>
      )}
    </View>
  );
};
