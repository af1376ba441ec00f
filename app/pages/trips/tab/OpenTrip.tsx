import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Link } from '#/components/controls/link';
import { useTexts } from '#/components/text';
import type { CallingScreen } from '#/flows/engine/Page';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getPNRHasDeleteOption } from '#/store/trips/tripStatus';

import { openFlightDetail } from '../shared/openFlightDetail';
import { askToRemoveTrip } from '../shared/removeTrip';
import { useOpenedTrip } from '../shared/useOpenedTrip';
import { Inset } from './Inset';
import { LegSection } from './LegSection';

interface Props {
  screen: CallingScreen;
  pnr: PNRUIModel;
  onRemoving: (isRemoving: boolean) => void;
}

/** The legs of a trip, with all that can be done for them. */
export const OpenTrip = ({ screen, pnr, onRemoving }: Props) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const { pnrCode } = pnr;
  const { componentId } = screen.props;
  const canRemove = useSelector((state: RootState) => getPNRHasDeleteOption(state, pnrCode));

  const failure = useOpenedTrip(pnrCode);

  const openDetail = (leg: BookedLegUIModel) =>
    dispatch(openFlightDetail({ componentId, pnrCode, leg }));
  return (
    <>
      {failure && <Inset>{failure}</Inset>}
      {pnr.getAllLegs().map((leg) => (
        <LegSection key={leg.legCode} leg={leg} onDetail={openDetail} pnr={pnr} screen={screen} />
      ))}
      {canRemove && (
        <Link
          onPress={() => dispatch(askToRemoveTrip({ pnr, onWork: onRemoving }))}
          containerStyles={styles.remove}
        >
          {t('NATIVE_MY_TRIPS_REMOVE_TRIP_TITLE')}
        </Link>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  remove: { alignSelf: 'center', justifyContent: 'center', minHeight: 44, marginBottom: 8 },
});
