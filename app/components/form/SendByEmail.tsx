import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Icon from '#/components/controls/icon/Icon';
import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import { KeyboardTypes } from '#/components/form/keyboardTypes';
import { createKeyboardSubmit } from '#/components/form/createKeyboardSubmit';
import { UIInputText } from '#/components/form/text/UIInputText';
import { asText } from '#/components/form/validation/fieldValidator';
import { fieldValidators } from '#/components/form/validation/fieldValidators';
import { useStableCallback } from '#/components/page/useStableCallback';
import { LiveRegion, Text, useTranslations } from '#/components/text';
import { showMessage } from '#/config/showMessage';
import { waitForPaint } from '#/platform/idle';
import type { RootState } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';

const isEmailAddress = (value: unknown): boolean =>
  fieldValidators.genericEmail(value) === undefined;

interface EmailState {
  address: string;
  /** The address when the user last left the field. */
  checkedAddress: string;
  sentTo: string;
}

export const useEmailForm = (guestAddress?: string | null) => {
  const memberAddress = useSelector(
    (state: RootState) => getMember(state)?.passengerData.email ?? '',
  );
  const [emailState, setEmailState] = useState<EmailState>({
    address: memberAddress || (guestAddress ?? ''),
    checkedAddress: '',
    sentTo: '',
  });
  return useMemo(() => ({ ...emailState, setEmailState }), [emailState]);
};

export type EmailForm = ReturnType<typeof useEmailForm>;

interface Props {
  title?: string;
  send: (address: string) => Promise<boolean>;
  /**
   * Shown instead of the button once the email is sent. Leave it out if the page shows the result
   * of `emailForm` itself.
   */
  sentText?: string;
  /**
   * Opens a dialog with `sentText` as its title, instead of replacing the button. Pages use it if
   * sending the email is their main step.
   */
  sentMessage?: string;
  address?: string | null;
  emailForm?: EmailForm;
}

const SECONDARY_BUTTON = { type: 'outline', color: 'QV_LIGHT_BLUE' } as const;

/**
 * Starts with the member's address. The button is disabled while the address is the one used last.
 */
export const SendByEmail = ({ title, send, sentText, sentMessage, ...props }: Props) => {
  const t = useTranslations();
  const localForm = useEmailForm(props.address);
  const { address, checkedAddress, sentTo, setEmailState } = props.emailForm ?? localForm;
  const [isSending, press] = useAsyncCallback(async () => {
    if (!(await send(address))) return;
    setEmailState((current) => ({ ...current, sentTo: address }));
    if (sentText && sentMessage) void showMessage(sentText, sentMessage);
  });
  const isSent = sentTo !== '' && address === sentTo;
  const isInvalid = address !== '' && address === checkedAddress && !isEmailAddress(address);
  const inlineSentText = sentMessage ? undefined : sentText;
  const submitWithKeyboard = useStableCallback(
    createKeyboardSubmit(isEmailAddress(address) && !isSending && !isSent, press),
  );
  return (
    <View style={styles.column}>
      <Text variant="strong" level={2}>
        {title ?? t('NATIVE_BOARDING_PASS_CAN_SENDEMAIL')}
      </Text>
      <UIInputText
        label={t('NATIVE_ADD_CARD_EMAIL_LABEL')}
        placeholder={t('NATIVE_ADD_CARD_EMAIL_PLACEHOLDER')}
        value={address}
        onChangeText={(value) =>
          setEmailState((current) => ({ ...current, address: asText(value) }))
        }
        // The characters entered last are in the state after the next render.
        onSubmitEditing={() => waitForPaint().then(submitWithKeyboard)}
        onBlur={() => setEmailState((current) => ({ ...current, checkedAddress: current.address }))}
        validateInput={isEmailAddress}
        touched
        error={isInvalid ? t('CONTENT_CONTACT_US_VALIDATION_EMAIL_INVALID') : undefined}
        keyboardType={KeyboardTypes.EMAIL_ADDRESS}
        autoComplete="email"
      />
      {isSent && inlineSentText ? (
        <LiveRegion role="status" message={inlineSentText} style={styles.sent}>
          <Icon name="CHECK" color="QV_GREEN" size={14} lineHeight={20} />
          <Text variant="strong" tone="success">
            {inlineSentText}
          </Text>
        </LiveRegion>
      ) : (
        <ButtonGeneral
          {...(inlineSentText && SECONDARY_BUTTON)}
          requireInternet
          disabled={isSent || !isEmailAddress(address)}
          isLoading={isSending}
          onPress={press}
        >
          {t('NATIVE_PAYMENT_DETAILS_SEND_BY_MAIL')}
        </ButtonGeneral>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  column: { gap: 8 },
  sent: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
  },
});
