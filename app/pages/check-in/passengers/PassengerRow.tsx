import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import Icon from '#/components/controls/icon/Icon';
import { IconWarningTriangle } from '#/components/controls/svg-icons';
import Touchable from '#/components/controls/touchable/Touchable';
import { VisualChecked } from '#/components/form/VisualChecked';
import { Text, useTranslations } from '#/components/text';
import { RestrictedServiceText } from '#/components/trip/RestrictedServiceText';
import { useAirportAdvice } from '#/components/trip/useAirportAdvice';
import { colors, metrics } from '#/config/theme';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import { getNamesWithInfant } from '#/models/cart/travelerNames';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { RestrictedService } from '#/models/trips/restrictedServices';
import checkInHours from '#/static/seeds/checkInHours.json';

interface Props {
  leg: BookedLegUIModel;
  traveler: BookedTraveler;
  restriction?: RestrictedService;
  isAlwaysSelected: boolean;
  areSelectedTogether: boolean;
  /**
   * True if travelers who have checked in must still provide data before they get their boarding
   * passes.
   */
  lacksTravelData: boolean;
  onSelect: (traveler: BookedTraveler, isSelected: boolean) => void;
  onOpenBoardingPass: () => unknown;
}

const CheckInStatus = ({ isCheckedIn }: { isCheckedIn: boolean }) => {
  const t = useTranslations();
  return (
    <View style={styles.status}>
      <Icon name="CHECK_FAT" size={10} lineHeight={20} color="QV_GREEN" />
      <Text>
        {t(
          isCheckedIn
            ? 'NATIVE_PASSENGER_DETAILS_CHECKED_IN'
            : 'NATIVE_PASSENGER_DETAILS_ON_STANDBY_LIST',
        )}
      </Text>
    </View>
  );
};

const BoardingPassButton = ({ onPress }: { onPress: () => unknown }) => {
  const t = useTranslations();
  return (
    <ButtonIcon
      icon="BOARDING_PASS"
      text={t('NATIVE_PASSENGER_DETAILS_BUTTON_BOARDING_PASS')}
      color="QV_LIGHT_BLUE"
      width={PASS_BUTTON_WIDTH}
      textWidth={PASS_BUTTON_WIDTH}
      onPress={onPress}
    />
  );
};

interface RestrictedPassengerProps {
  name: string;
  status: ReactNode;
  restriction: RestrictedService;
  boardingPassButton: ReactNode;
}

const RestrictedPassenger = (props: RestrictedPassengerProps) => (
  <View style={styles.row}>
    <IconWarningTriangle />
    <View style={styles.text}>
      <Text variant="title">{props.name}</Text>
      {props.status}
      <RestrictedServiceText service={props.restriction} />
    </View>
    {props.boardingPassButton}
  </View>
);

export const PassengerRow = (props: Props) => {
  const { leg, traveler, restriction, isAlwaysSelected, onSelect } = props;
  const t = useTranslations();
  const advice = useAirportAdvice(leg, 'checkIn');
  const name = getNamesWithInfant(traveler);
  const { isSelectedToCheckin, isEligibleToCheckin, onStandByList } = traveler;
  const isCheckedIn = Boolean(traveler.checkinStatus);
  const status = (isCheckedIn || onStandByList) && <CheckInStatus isCheckedIn={isCheckedIn} />;
  const boardingPassButton = <BoardingPassButton onPress={props.onOpenBoardingPass} />;
  if (restriction)
    return (
      <RestrictedPassenger
        {...{ name, restriction }}
        status={
          status || (
            <Text variant="strong" tone="warning">
              {advice}
            </Text>
          )
        }
        boardingPassButton={onStandByList && boardingPassButton}
      />
    );

  const isDone = isCheckedIn && !props.lacksTravelData;
  const hasPass = isDone || onStandByList;
  const isLocked = hasPass || !isEligibleToCheckin || props.areSelectedTogether || isAlwaysSelected;
  const isSelected = (isSelectedToCheckin || isDone || isAlwaysSelected) && !onStandByList;

  return (
    <View style={[styles.row, isSelected && styles.selected]}>
      <Touchable
        role="checkbox"
        aria-checked={isSelected}
        accessibilityLabel={name}
        disabled={isLocked}
        onPress={() => onSelect(traveler, !isSelectedToCheckin)}
        style={styles.choice}
      >
        <VisualChecked checked={isSelected} disabled={isLocked} />
        <View style={styles.text}>
          <Text variant="title">{name}</Text>
          {status}
          {!isEligibleToCheckin && !isAlwaysSelected && (
            <Text tone="secondary">
              {leg.isClosedForEarlyChk()
                ? t('NATIVE_PASSENGER_DETAILS_TOO_EARLY', { hours: checkInHours.standBy })
                : advice}
            </Text>
          )}
        </View>
      </Touchable>
      {hasPass && boardingPassButton}
    </View>
  );
};

const PASS_BUTTON_WIDTH = 88;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: metrics.scale(100),
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.GREY_LIGHT,
  },
  selected: { backgroundColor: colors.GREY_BLUE_LIGHT },
  choice: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48 },
  text: { flex: 1, alignItems: 'flex-start', gap: 2 },
  status: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
