import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Link } from '#/components/controls/link';
import { useTexts } from '#/components/text';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { useIsOnline } from '#/store/storeHooks';
import { getPNRHasDeleteOption } from '#/store/trips/tripStatus';

import { askToRemoveTrip } from './removeTrip';

interface Props {
  pnr: PNRUIModel;
  onWork: (isWorking: boolean) => void;
}

/** Takes a trip off the list, where that is possible. Without a connection it looks so, and a press tells why. */
export const RemoveTripLink = ({ pnr, onWork }: Props) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const isOnline = useIsOnline();
  const canRemove = useSelector((state: RootState) => getPNRHasDeleteOption(state, pnr.pnrCode));
  if (!canRemove) return null;
  return (
    <Link
      accessibilityLabel={`${t('NATIVE_MY_TRIPS_REMOVE_TRIP_TITLE')} ${pnr.pnrCode}`}
      color={isOnline ? undefined : 'GREY'}
      containerStyles={styles.remove}
      icon={isOnline ? undefined : 'OFFLINE'}
      onPress={() => dispatch(askToRemoveTrip({ pnr, onWork }))}
    >
      {t('NATIVE_MY_TRIPS_REMOVE_TRIP_TITLE')}
    </Link>
  );
};

const styles = StyleSheet.create({
  remove: { alignSelf: 'center', justifyContent: 'center', minHeight: 44, marginBottom: 8 },
});
