import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Icon from '#/components/controls/icon/Icon';
import Link from '#/components/controls/link/Link';
import Touchable from '#/components/controls/touchable/Touchable';
import Card from '#/components/layout/card/Card';
import { Initials } from '#/components/layout/Initials';
import { Text, useTranslations } from '#/components/text';
import { formatDateSmallWithYear } from '#/config/dates';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { colors } from '#/config/theme';
import { getTravelerColor } from '#/models/booking/travelerColorList';
import type { TravelerSlot } from '#/models/booking/travelerSlots';
import { PressArea } from '#/platform/touch';
import { getLanguage } from '#/store/sessionSelectors';

interface Props {
  slot: TravelerSlot;
  index: number;
  total: number;
  isMember: boolean;
  problems: readonly TranslationKey[];
  onSelectTraveler: () => void;
  onEdit: () => void;
}

const TEXT_PREFIX = 'NATIVE_BOOKING_PAX_SELECTION_';

interface HeaderProps extends Pick<Props, 'slot' | 'index' | 'total'> {
  name?: string;
}

const Header = ({ slot, index, total, name }: HeaderProps) => {
  const t = useTranslations();
  const title = name || t(`${TEXT_PREFIX}EMPTY_CARD_TITLE`);
  const type = t(`${TEXT_PREFIX}COMPLETED_CARD_TYPE_${slot.type}`);
  const position = t('NATIVE_BOOKING_PAX_INFO_FORM_PLACE', { place: index + 1, total, type });
  return (
    <View style={styles.header}>
      <Initials
        person={slot.selectedPassenger}
        color={slot.selectedPassenger ? getTravelerColor(index) : 'GREY'}
      />
      <View style={styles.texts}>
        <Text
          variant="title"
          level={2}
          aria-label={total > 1 ? `${position}: ${title}` : undefined}
        >
          {title}
        </Text>
        <Text variant="caption" tone="secondary">
          {type}
        </Text>
      </View>
    </View>
  );
};

const EmptySlot = ({
  isMember,
  onSelectTraveler,
}: Pick<Props, 'isMember' | 'onSelectTraveler'>) => {
  const t = useTranslations();
  return (
    <>
      <Text>
        {t(
          isMember
            ? `${TEXT_PREFIX}EMPTY_CARD_DESCRIPTION`
            : `${TEXT_PREFIX}EMPTY_CARD_DESCRIPTION_NOT_LOGGED_IN`,
        )}
      </Text>
      <ButtonGeneral type="outline" color="QV_LIGHT_BLUE" size="big" onPress={onSelectTraveler}>
        {t(
          isMember
            ? `${TEXT_PREFIX}EMPTY_CARD_PLACEHOLDER`
            : `${TEXT_PREFIX}EMPTY_CARD_ADD_PLACEHOLDER`,
        )}
      </ButtonGeneral>
    </>
  );
};

export const SlotCard = (props: Props) => {
  const { slot, index, total, isMember, problems, onSelectTraveler, onEdit } = props;
  const t = useTranslations();
  const language = useSelector(getLanguage);
  const { selectedPassenger: passenger } = slot;
  const fullName = passenger && `${passenger.firstName} ${passenger.lastName}`;
  const editLabel = t(`${TEXT_PREFIX}COMPLETED_CARD_LINK_EDIT`);
  return (
    // Keyboards and screen readers use the button inside the card.
    <PressArea
      accessible={false}
      tabIndex={-1}
      onPress={onSelectTraveler}
      onPressOpacity={1}
      style={styles.touchable}
    >
      <Card style={styles.card}>
        <Header {...{ slot, index, total }} name={(isMember && passenger?.nickname) || fullName} />
        {!passenger && <EmptySlot {...{ isMember, onSelectTraveler }} />}
        {passenger && isMember && (
          <Touchable
            aria-label={`${t(`${TEXT_PREFIX}EMPTY_CARD_PLACEHOLDER`)}: ${fullName}`}
            onPress={onSelectTraveler}
            style={[styles.travelerSelect, problems.length > 0 && styles.invalid]}
          >
            <Text variant="lead" style={styles.texts}>
              {fullName}
            </Text>
            <Icon name="ARROW_DOWN" size={12} lineHeight={14} color="QV_LIGHT_BLUE" />
          </Touchable>
        )}
        {problems.map((problem) => (
          <Text key={problem} variant="caption" tone="error">
            {t(problem)}
          </Text>
        ))}
        {/*
         * The date has the name of the month, so that the user notices if day and month are
         * swapped.
         */}
        {passenger && (
          <View style={styles.footer}>
            <Text variant="caption" tone="secondary" style={styles.texts}>
              {`${t(`${TEXT_PREFIX}COMPLETED_CARD_PAX_BITH_DATE`)}: ${formatDateSmallWithYear(passenger.dateOfBirth, language)}`}
            </Text>
            <Link underline accessibilityLabel={`${editLabel}: ${fullName}`} onPress={onEdit}>
              {editLabel}
            </Link>
          </View>
        )}
      </Card>
    </PressArea>
  );
};

const styles = StyleSheet.create({
  touchable: { flexGrow: 1 },
  card: { flexGrow: 1, gap: 16 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  travelerSelect: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: colors.GREY_LIGHT,
  },
  invalid: { borderColor: colors.QV_RED },
  footer: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
