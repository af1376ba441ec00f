import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { VisualChecked } from '#/components/form/VisualChecked';
import Card from '#/components/layout/card/Card';
import { Initials } from '#/components/layout/Initials';
import { Notice } from '#/components/page/Notice';
import { Page } from '#/components/page/Page';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { NameAndDetail, Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import { ScreenNames } from '#/config/ScreenNames';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import type { TravelerValues } from '#/models/booking/profileTravelers';
import { formatLongDate } from '#/models/forms/dateText';
import { manualActivationProps } from '#/platform/keyboard';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getTravelersForSlot, assignTravelerToSlot } from '#/store/booking/bookingTravelers';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { useSelectAndClose } from '../shared/useSelectAndClose';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_PASSENGER_SELECTION_PASSENGERS_PICKER_MODAL: {
      passengerIndex: number;
    };
  }
}

interface RowProps {
  traveler: TravelerValues;
  isSelected: boolean;
  isDisabled: boolean;
  onPress: () => void;
}

const PassengerListItem = ({ traveler, isSelected, isDisabled, onPress }: RowProps) => {
  const t = useTranslations();
  const { firstName = '', lastName = '', nickname, dateOfBirth } = traveler;
  return (
    <Touchable
      role="radio"
      aria-checked={isSelected}
      disabled={isDisabled}
      onPress={onPress}
      style={styles.row}
    >
      <Initials person={traveler} color={isSelected ? 'QV_BRAND_BLUE' : 'GREY'} />
      <NameAndDetail
        name={nickname?.trim() || `${firstName} ${lastName}`}
        detail={
          dateOfBirth &&
          `${t('NATIVE_BOOKING_PAX_SELECTION_COMPLETED_CARD_PAX_BITH_DATE')}: ${formatLongDate(dateOfBirth)}`
        }
        style={styles.texts}
      />
      <VisualChecked checked={isSelected} />
    </Touchable>
  );
};

type Props = PropsOf<'BOOKING_PASSENGER_SELECTION_PASSENGERS_PICKER_MODAL'> & {
  dispatch: AppDispatch;
};

const PassengersPicker = ({ componentId, dispatch, passengerIndex }: Props) => {
  const t = useTranslations();
  const savedTravelers = useSelector((state: RootState) =>
    getTravelersForSlot(state, passengerIndex),
  );
  const [selected, setSelected] = useState<TravelerValues>();
  useTrackScreenView('BPS.PassengersPickerModal');

  const selectTraveler = useSelectAndClose((traveler: TravelerValues) => {
    setSelected(traveler);
    dispatch(TrackingActions.trackEventBookingProfileInfo());
    void dispatch(assignTravelerToSlot({ slot: passengerIndex, traveler }));
  });
  const addPerson = () =>
    NavigationService.resetTo(componentId, {
      screen: ScreenNames.BOOKING_PASSENGER_SELECTION_BOOKING_ADD_PASSENGER,
      passProps: { passengerIndex, isNew: true },
    });

  return (
    <Page>
      {savedTravelers.length === 0 && <Notice>{t('NATIVE_BOOKING_PAX_NOT_ON_PROFILE')}</Notice>}
      <Card paddingVertical={4} paddingHorizontal={16}>
        <View
          {...manualActivationProps}
          role="radiogroup"
          aria-label={t('NATIVE_BOOKING_PAX_SELECTION_EMPTY_CARD_PLACEHOLDER')}
        >
          {savedTravelers.map(({ traveler, isTaken }, index) => (
            <PassengerListItem
              key={index}
              traveler={traveler}
              isSelected={isTaken || traveler === selected}
              isDisabled={isTaken || selected !== undefined}
              onPress={() => selectTraveler(traveler)}
            />
          ))}
        </View>
        <Touchable disabled={selected !== undefined} onPress={addPerson} style={styles.row}>
          <View style={styles.addIcon}>
            <Icon name="PLUS" size={14} lineHeight={16} color="WHITE" />
          </View>
          <Text variant="strong" tone="link">
            {t('NATIVE_BOOKING_PAX_SELECTION_EMPTY_CARD_ADD_PLACEHOLDER')}
          </Text>
        </Touchable>
      </Card>
    </Page>
  );
};

PassengersPicker.navigatorOptions = createTopBar({ showClose: true });

export default PassengersPicker;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 60 },
  texts: { flex: 1 },
  addIcon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: colors.QV_LIGHT_BLUE,
  },
});
