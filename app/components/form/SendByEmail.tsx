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
  /** Where it has been sent already. */
  sentTo: string;
}

/** What is typed in a form for a mail, and what became of it. Guests begin with `first`. */
export const useEmailForm = (first?: string | null) => {
  const ownAddress = useSelector((state: RootState) => getMember(state)?.passengerData.email ?? '');
  const [typed, change] = useState<EmailState>({
    address: ownAddress || (first ?? ''),
    sentTo: '',
  });
  return useMemo(() => ({ ...typed, change }), [typed]);
};

export type EmailForm = ReturnType<typeof useEmailForm>;

interface Props {
  /** Answers whether the mail is on its way. */
  send: (address: string) => Promise<boolean>;
  /** Says so in the place of the button; where it is left out, the page tells by what it has in `emailForm`. */
  sentText?: string;
  /** What follows then: both are told over the page, whose main step this is. */
  sentMessage?: string;
  /** Of a traveller: the one to begin with for guests. */
  address?: string | null;
  /** Of several forms for the same mail, which show the same. */
  emailForm?: EmailForm;
}

const SECONDARY_BUTTON = { type: 'outline', color: 'QV_LIGHT_BLUE' } as const;

/** Sends something to an address, a member's own to begin with, and to each address once. */
export const SendByEmail = ({ send, sentText, sentMessage, ...props }: Props) => {
  const t = useTranslations();
  const ownMail = useEmailForm(props.address);
  const { address, sentTo, change } = props.emailForm ?? ownMail;
  const [isSending, press] = useAsyncCallback(async () => {
    if (!(await send(address))) return;
    change((now) => ({ ...now, sentTo: address }));
    if (sentText && sentMessage) void showMessage(sentText, sentMessage);
  });
  const isSent = sentTo !== '' && address === sentTo;
  const answer = sentMessage ? undefined : sentText;
  const sendTyped = useStableCallback(
    createKeyboardSubmit(isEmailAddress(address) && !isSending && !isSent, press),
  );
  return (
    <View style={styles.column}>
      <Text variant="strong" level={2}>
        {t('NATIVE_BOARDING_PASS_CAN_SENDEMAIL')}
      </Text>
      <UIInputText
        label={t('NATIVE_ADD_CARD_EMAIL_LABEL')}
        placeholder={t('NATIVE_ADD_CARD_EMAIL_PLACEHOLDER')}
        value={address}
        onChangeText={(value) => change((now) => ({ ...now, address: asText(value) }))}
        // What was typed last arrives with the next picture.
        onSubmitEditing={() => waitForPaint().then(sendTyped)}
        validateInput={isEmailAddress}
        keyboardType={KeyboardTypes.EMAIL_ADDRESS}
        autoComplete="email"
      />
      {/* The answer stands where one looks: in the place of the button. */}
      {isSent && answer ? (
        <LiveRegion role="status" message={answer} style={styles.sent}>
          <Icon name="CHECK" color="QV_GREEN" size={14} lineHeight={20} />
          <Text variant="strong" tone="good">
            {answer}
          </Text>
        </LiveRegion>
      ) : (
        <ButtonGeneral
          {...(answer && SECONDARY_BUTTON)}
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
