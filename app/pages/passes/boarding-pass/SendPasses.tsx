import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { type EmailForm, SendByEmail, useEmailForm } from '#/components/form/SendByEmail';
import { AlertNotification } from '#/components/overlays/AlertNotification';
import { useTranslations } from '#/components/text';
import { getTrackEventBoardingPassDetailParams } from '#/flows/tracking/checkInTracking';
import { getFormTravelers } from '#/models/cart/BookedInfantUIModel';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { sendEmailBoardingPassRequest } from '#/store/api/boardingPassActions';
import { type AppDispatch, isFailure } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';
import { TrackingActions } from '#/store/tracking/TrackingActions';

interface EmailContent {
  emailForm?: EmailForm;
  title?: string;
}

const EmailContentContext = createContext<EmailContent>({});

const VISIBLE_MS = 3000;

interface EmailFormProviderProps {
  legCode: string;
  firstTicketNumber?: string;
  pnr?: PNRUIModel | null;
  children: ReactNode;
}

export const EmailFormProvider = ({
  legCode,
  firstTicketNumber,
  pnr,
  children,
}: EmailFormProviderProps) => {
  const t = useTranslations();
  const travelers = pnr?.getCartForLeg(legCode)?.getAllTravelers().toArray() ?? [];
  const emailForm = useEmailForm(
    travelers.find(({ ticketNumber }) => ticketNumber === firstTicketNumber)?.email,
  );
  const [dismissedAddress, setDismissedAddress] = useState('');
  // The email contains the passes of all checked-in travelers, not only the visible one.
  const checkedIn = travelers.filter(({ checkinStatus }) => checkinStatus);
  const count = getFormTravelers(checkedIn).length;
  const title = count > 1 ? t('NATIVE_BOARDING_PASS_CAN_SEND_ALL') : undefined;
  const content = useMemo(() => ({ emailForm, title }), [emailForm, title]);
  return (
    <View style={styles.frame}>
      <EmailContentContext value={content}>{children}</EmailContentContext>
      {emailForm.sentTo !== dismissedAddress && (
        <AlertNotification
          key={emailForm.sentTo}
          color="QV_GREEN"
          icon="ALERT_CHECK"
          title={t.plural('NATIVE_BOARDING_PASS_SENT', count, {
            address: emailForm.sentTo,
          })}
          removeAfter={VISIBLE_MS}
          showClose={false}
          onPress={() => setDismissedAddress(emailForm.sentTo)}
          style={styles.band}
        />
      )}
    </View>
  );
};

interface Props {
  pnrCode: string;
  legCode: string;
  leg?: BookedLegUIModel | null;
}

export const SendPasses = ({ pnrCode, legCode, leg }: Props) => {
  const dispatch = useDispatch<AppDispatch>();
  const { storefront, language } = useConfig();
  const send = async (email: string) => {
    const result = await dispatch(
      sendEmailBoardingPassRequest({
        storefront,
        language,
        email,
        boardingPassID: pnrCode,
        legCode,
      }),
    );
    if (isFailure(result)) return false;
    if (leg) {
      const details = getTrackEventBoardingPassDetailParams({ action: 'email', legUIModel: leg });
      dispatch(TrackingActions.trackEventBoardingPassDetail(details));
    }
    return true;
  };
  return <SendByEmail {...useContext(EmailContentContext)} send={send} />;
};

const styles = StyleSheet.create({
  frame: { flex: 1 },
  band: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
});
