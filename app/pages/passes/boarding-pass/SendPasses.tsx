import { createContext, useContext } from 'react';
import { useDispatch } from 'react-redux';

import { type Mail, SendByMail } from '#/components/form/SendByMail';
import { useTexts } from '#/components/text';
import { getTrackEventBoardingPassDetailParams } from '#/flows/tracking/checkInTracking';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { sendEmailBoardingPassRequest } from '#/store/api/boardingPassActions';
import { type AppDispatch, isFailure } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';
import { TrackingActions } from '#/store/tracking/TrackingActions';

interface Props {
  pnrCode: string;
  legCode: string;
  leg?: BookedLegUIModel | null;
}

/** Each pass has the form below it: they are one. */
export const MailOfPasses = createContext<Mail | undefined>(undefined);

/** Mails the passes of everybody on the leg. */
export const SendPasses = ({ pnrCode, legCode, leg }: Props) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const { storefront, language } = useConfig();
  const send = async (address: string) => {
    const answer = await dispatch(
      sendEmailBoardingPassRequest(storefront, language, address, pnrCode, legCode),
    );
    if (isFailure(answer)) return false;
    if (leg) {
      const details = getTrackEventBoardingPassDetailParams({ action: 'email', legUIModel: leg });
      dispatch(TrackingActions.trackEventBoardingPassDetail(details));
    }
    return true;
  };
  const mail = useContext(MailOfPasses);
  return <SendByMail mail={mail} send={send} sentText={t('NATIVE_BOARDING_PASS_SENT')} />;
};
