import { useRef, useState } from 'react';

import { OverlayWarning } from '#/components/overlays/OverlayWarning';
import { useTranslations } from '#/components/text';
import { showTrips } from '#/config/showTrips';

interface Question {
  pnrCode: string;
  answer: (buysAgain: boolean) => void;
}

/** Asks once whether the user wants to pay for flights that they already have. */
export const useDuplicateWarning = () => {
  const t = useTranslations();
  const [question, setQuestion] = useState<Question>();
  const isConfirmed = useRef(false);

  const confirmDuplicate = (pnrCode: string): Promise<boolean> =>
    new Promise((resolve) => {
      const answer = (buysAgain: boolean) => {
        isConfirmed.current = buysAgain;
        setQuestion(undefined);
        resolve(buysAgain);
      };
      setQuestion({ pnrCode, answer });
    });

  const openTrips = () => {
    question?.answer(false);
    return showTrips();
  };
  const warning = question && (
    <OverlayWarning
      visible
      title={t('NATIVE_MY_TRIPS_ON_HOLD_AGAIN_TITLE')}
      description={t('NATIVE_PAYMENT_DUPLICATE_TEXT', { code: question.pnrCode })}
      buttonRed={t('NATIVE_BOOKING_CONFIRMATION_TO_TRIPS')}
      actionRedButton={openTrips}
      buttonWhite={t('NATIVE_PAYMENT_DUPLICATE_BUY')}
      actionWhiteButton={() => question.answer(true)}
      onPress={() => question.answer(false)}
    />
  );
  return { isConfirmed, confirmDuplicate, warning };
};
