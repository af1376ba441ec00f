import { useDispatch } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import { changeReservation } from '#/flows/actions/changeReservation';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { AppDispatch } from '#/store/asyncActions';

/** Tells that the airline does not fly, and leads to another flight. */
export const CancelledFlight = ({ pnr }: { pnr: PNRUIModel }) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  return (
    <Notice
      kind="failure"
      title={t('NATIVE_HOME_CANCELED')}
      action={{
        label: t('NATIVE_FLIGHT_DETAIL_CHANGE_FLIGHT'),
        onPress: () => dispatch(changeReservation(pnr)),
      }}
    >
      {t('NATIVE_HOME_CANCELED_TEXT')}
    </Notice>
  );
};
