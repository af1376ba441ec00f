import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text, useTranslations } from '#/components/text';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { useIsOnline } from '#/store/storeHooks';
import { getPNRHasDeleteOption } from '#/store/trips/tripStatus';

import { confirmTripRemoval } from './removeTrip';

interface Props {
  pnr: PNRUIModel;
  onRemovingChange: (isWorking: boolean) => void;
}

/** Offline, the link looks disabled, but can be pressed: the press explains why. */
export const RemoveTripLink = ({ pnr, onRemovingChange }: Props) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const isOnline = useIsOnline();
  const canRemove = useSelector((state: RootState) => getPNRHasDeleteOption(state, pnr.pnrCode));
  if (!canRemove) return null;
  return (
    <Touchable
      accessibilityLabel={`${t('NATIVE_MY_TRIPS_REMOVE_TRIP_TITLE')} ${pnr.pnrCode}`}
      accessibilityRole="link"
      onPress={() => dispatch(confirmTripRemoval({ pnr, onRemovingChange }))}
      style={styles.remove}
    >
      <Icon
        name={isOnline ? 'TRASH' : 'OFFLINE'}
        color={isOnline ? 'QV_RED' : 'GREY'}
        size={20}
        lineHeight={22}
      />
      <Text tone={isOnline ? 'link' : 'secondary'}>{t('NATIVE_MY_TRIPS_REMOVE_TRIP_TITLE')}</Text>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  remove: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: 8,
    minHeight: 44,
    marginBottom: 8,
    marginHorizontal: 16,
  },
});
