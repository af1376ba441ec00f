import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import Icon from '#/components/controls/icon/Icon';
import { IconWarningTriangle } from '#/components/controls/svg-icons';
import Link from '#/components/controls/link/Link';
import Touchable from '#/components/controls/touchable/Touchable';
import { VisualChecked } from '#/components/form/VisualChecked';
import { Text, useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import { getNamesWithInfant } from '#/models/cart/travelerNames';
import { getServicePage, type RestrictedService } from '#/models/trips/restrictedServices';
import { openUrl } from '#/platform/open-url';
import checkInHours from '#/static/seeds/checkInHours.json';
import { getLanguage } from '#/store/sessionSelectors';

interface Props {
  traveler: BookedTraveler;
  restriction?: RestrictedService;
  isAlwaysSelected: boolean;
  areSelectedTogether: boolean;
  /**
   * True if travelers who have checked in must still provide data before they get their boarding
   * passes.
   */
  lacksTravelData: boolean;
  /** True for standby travelers before the day of travel. */
  isTooEarly: boolean;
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
  restriction: RestrictedService;
  boardingPassButton: ReactNode;
}

const RestrictedPassenger = ({
  name,
  restriction,
  boardingPassButton,
}: RestrictedPassengerProps) => {
  const t = useTranslations();
  const language = useSelector(getLanguage);
  const page = getServicePage(restriction, language);
  return (
    <View style={styles.row}>
      <IconWarningTriangle />
      <View style={styles.text}>
        <Text variant="title">{name}</Text>
        <Text variant="strong">{t('NATIVE_CKI_APP_MSG_PRETITLE_NO_CKI')}</Text>
        <Text>{t(restriction.description)}</Text>
        {page && (
          <Link underline onPress={() => openUrl(page)}>
            {t('NATIVE_CKI_APP_MSG_MORE_INFO_LINK')}
          </Link>
        )}
      </View>
      {boardingPassButton}
    </View>
  );
};

export const PassengerRow = (props: Props) => {
  const { traveler, restriction, isAlwaysSelected, onSelect } = props;
  const t = useTranslations();
  const name = getNamesWithInfant(traveler);
  const { isSelectedToCheckin, isEligibleToCheckin, onStandByList } = traveler;
  const boardingPassButton = <BoardingPassButton onPress={props.onOpenBoardingPass} />;
  if (restriction)
    return (
      <RestrictedPassenger
        {...{ name, restriction }}
        boardingPassButton={onStandByList && boardingPassButton}
      />
    );

  const isCheckedIn = Boolean(traveler.checkinStatus);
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
          {(isCheckedIn || onStandByList) && <CheckInStatus isCheckedIn={isCheckedIn} />}
          {!isEligibleToCheckin && !isAlwaysSelected && (
            <Text tone="secondary">
              {props.isTooEarly
                ? t('NATIVE_PASSENGER_DETAILS_TOO_EARLY', { hours: checkInHours.standBy })
                : t('NATIVE_PASSENGER_DETAILS_INELEGIBLE_CHECK_IN')}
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
