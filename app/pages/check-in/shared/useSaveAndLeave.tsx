import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { OverlayWarning } from '#/components/overlays/OverlayWarning';
import type { StepControl } from '#/components/step';
import { useTranslations } from '#/components/text';
import { showMessage } from '#/config/showMessage';
import { saveStepCart } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import { Navigation } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch } from '#/store/asyncActions';
import { refreshTrip } from '#/store/trips/tripActions';

const hasWarnings = (cart: { warnings?: unknown }): boolean => {
  const { warnings } = cart as { warnings?: { collection?: readonly unknown[] } | unknown[] };
  const list = Array.isArray(warnings) ? warnings : warnings?.collection;
  return Boolean(list?.length);
};

/**
 * For a page that adds something to a trip and ends with that: it closes once the airline has taken it, and
 * stays while the airline objects. The trip is read anew afterwards.
 */
export const useSaveAndLeave = (step: StepControl) => {
  const t = useTranslations();
  const title = t('NATIVE_PAGETITLE_FREQUENT_FLYER_NUMBER');
  const text = t('TRANSACT_CLUB_ALTIVA_VALIDATION_FAILURE');
  const dispatch = useDispatch<AppDispatch>();
  const [isRefused, setRefused] = useState(false);
  const saving = useRef<Promise<unknown>>(undefined);
  // Who leaves during the save would else be told of the trip before it, and save that again the next time.
  const readAnew = useEffectEvent(async () => {
    const { pnrCode } = step.props;
    await saving.current;
    await dispatch(refreshTrip({ pnrCode }));
  });
  useEffect(() => () => void readAnew(), []);

  const saveAndLeave = async (cart: CartPNR) => {
    // It is lost if the airline does not take it: whoever has left is told of that as well.
    const save = step.save(cart, (sent) => dispatch(saveStepCart({ ...step.props, cart: sent })));
    saving.current = save;
    const saved = await save;
    if (!saved) return;
    if (!hasWarnings(saved)) step.exitFlow();
    else if (Navigation.isOpen(step.props.componentId)) setRefused(true);
    else void showMessage(title, text);
  };
  const warning = (
    <OverlayWarning
      visible={isRefused}
      title={title}
      description={text}
      buttonRed={t('NATIVE_MY_TRIPS_REMOVE_TRIP_OK')}
      actionRedButton={() => setRefused(false)}
    />
  );
  return { saveAndLeave, warning };
};
