import { useDispatch, useSelector } from 'react-redux';

import { useTranslations } from '#/components/text';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { sendEmailItineraryRequest } from '#/store/api/boardingPassActions';
import { type AppDispatch, isFailure } from '#/store/asyncActions';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';

import { SendByEmail } from '#/components/form/SendByEmail';

export const SendReceipt = ({ pnr }: { pnr: PNRUIModel }) => {
  const { pnrCode, lastName } = pnr;
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const storefront = useSelector(getStorefront);
  const language = useSelector(getLanguage);
  const travelers = [...(pnr.carts.getAllCarts()[0]?.getTravelerArray() ?? [])];
  return (
    <SendByEmail
      title={t('NATIVE_PAYMENT_DETAILS_SEND_TITLE')}
      address={travelers.find(({ email }) => email)?.email}
      send={async (address) =>
        !isFailure(
          await dispatch(
            sendEmailItineraryRequest({
              storefront,
              language,
              email: address,
              lastName: lastName ?? '',
              reservation: pnrCode,
            }),
          ),
        )
      }
      sentText={t('NATIVE_PAYMENT_DETAILS_ALERT_TITLE')}
      sentMessage={t('NATIVE_PAYMENT_DETAILS_ALERT_MESSAGE')}
    />
  );
};
