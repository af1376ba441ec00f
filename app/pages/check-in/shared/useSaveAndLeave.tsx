import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { OverlayWarning } from '#/components/overlays/OverlayWarning';
import type { StepControl } from '#/components/step';
import { useTranslations } from '#/components/text';
import { showMessage } from '#/config/showMessage';
import { saveStepCart } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getAirportAdvice } from '#/models/trips/airportAdvice';
import { needsWheelchair } from '#/models/trips/restrictedServices';
import { Navigation } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';
import { refreshTrip } from '#/store/trips/tripActions';

const hasWarnings = (cart: { warnings?: unknown }): boolean => {
  const { warnings } = cart as { warnings?: { collection?: readonly unknown[] } | unknown[] };
  const list = Array.isArray(warnings) ? warnings : warnings?.collection;
  return Boolean(list?.length);
};

const countWheelchairs = (cart: CartPNR): number => cart.travelerInfo.count(needsWheelchair);

/**
 * Saves a page that adds something to a trip, and closes it. The page stays open if the server
 * returns a warning. Afterwards, the trip is fetched again.
 */
export const useSaveAndLeave = (step: StepControl) => {
  const t = useTranslations();
  const title = t('NATIVE_PAGETITLE_FREQUENT_FLYER_NUMBER');
  const text = t('TRANSACT_CLUB_ALTIVA_VALIDATION_FAILURE');
  const dispatch = useDispatch<AppDispatch>();
  const market = useConfig();
  const [isWarningOpen, setIsWarningOpen] = useState(false);
  const pendingSave = useRef<Promise<unknown>>(undefined);
  // If the user leaves during a save, wait for it. Otherwise the trip would be fetched without the
  // new data, and the next visit would save the old data again.
  const refreshAfterSave = useEffectEvent(async () => {
    const { pnrCode } = step.props;
    await pendingSave.current;
    await dispatch(refreshTrip({ pnrCode }));
  });
  useEffect(() => () => void refreshAfterSave(), []);

  const saveAndLeave = async (cart: CartPNR) => {
    const { trip } = step;
    // Use the plain dispatch: a user who has left must also see that the save has failed, because
    // their input is lost.
    const save = step.save(cart, (sent) => dispatch(saveStepCart({ ...step.props, cart: sent })));
    pendingSave.current = save;
    const saved = await save;
    if (!saved) return;
    if (!hasWarnings(saved)) {
      step.exitFlow();
      if (trip && countWheelchairs(saved) > countWheelchairs(trip.cart)) {
        const advice = getAirportAdvice(trip.leg, 'meetStaff', market);
        void showMessage(t('NATIVE_SPECIAL_SERVICES_SAVED'), advice);
      }
    } else if (Navigation.isOpen(step.props.componentId)) setIsWarningOpen(true);
    else void showMessage(title, text);
  };
  const warning = (
    <OverlayWarning
      visible={isWarningOpen}
      title={title}
      description={text}
      buttonRed={t('NATIVE_MY_TRIPS_REMOVE_TRIP_OK')}
      actionRedButton={() => setIsWarningOpen(false)}
    />
  );
  return { saveAndLeave, warning };
};
