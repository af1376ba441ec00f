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
  /** How many places there are. */
  total: number;
  isMember: boolean;
  /** What keeps these travellers from going on. */
  problems: readonly TranslationKey[];
  /** Chooses who takes the place. */
  onSelectTraveler: () => void;
  onEdit: () => void;
}

const CARD = 'NATIVE_BOOKING_PAX_SELECTION_';

interface HeaderProps extends Pick<Props, 'slot' | 'index' | 'total'> {
  name?: string;
}

const Header = ({ slot, index, total, name }: HeaderProps) => {
  const t = useTranslations();
  const title = name || t(`${CARD}EMPTY_CARD_TITLE`);
  const type = t(`${CARD}COMPLETED_CARD_TYPE_${slot.type}`);
  const place = t('NATIVE_BOOKING_PAX_INFO_FORM_PLACE', { place: index + 1, total, type });
  return (
    <View style={styles.header}>
      <Initials
        person={slot.selectedPassenger}
        color={slot.selectedPassenger ? getTravelerColor(index) : 'GREY'}
      />
      <View style={styles.words}>
        <Text variant="title" level={2} aria-label={total > 1 ? `${place}: ${title}` : undefined}>
          {title}
        </Text>
        <Text variant="caption" tone="quiet">
          {type}
        </Text>
      </View>
    </View>
  );
};

/** Nobody has the place yet. */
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
            ? `${CARD}EMPTY_CARD_DESCRIPTION`
            : `${CARD}EMPTY_CARD_DESCRIPTION_NOT_LOGGED_IN`,
        )}
      </Text>
      <ButtonGeneral type="outline" color="QV_LIGHT_BLUE" size="big" onPress={onSelectTraveler}>
        {t(isMember ? `${CARD}EMPTY_CARD_PLACEHOLDER` : `${CARD}EMPTY_CARD_ADD_PLACEHOLDER`)}
      </ButtonGeneral>
    </>
  );
};

/** One place of the booking, and who takes it. */
export const SlotCard = (props: Props) => {
  const { slot, index, total, isMember, problems, onSelectTraveler, onEdit } = props;
  const t = useTranslations();
  const language = useSelector(getLanguage);
  const { selectedPassenger: passenger } = slot;
  const fullName = passenger && `${passenger.firstName} ${passenger.lastName}`;
  const edit = t(`${CARD}COMPLETED_CARD_LINK_EDIT`);
  return (
    // The keyboard and screen readers have the button in it.
    <PressArea
      accessible={false}
      tabIndex={-1}
      onPress={onSelectTraveler}
      onPressOpacity={1}
      style={styles.whole}
    >
      <Card style={styles.card}>
        <Header {...{ slot, index, total }} name={(isMember && passenger?.nickname) || fullName} />
        {!passenger && <EmptySlot {...{ isMember, onSelectTraveler }} />}
        {/* Who is in the profile can be chosen instead. */}
        {passenger && isMember && (
          <Touchable
            aria-label={`${t(`${CARD}EMPTY_CARD_PLACEHOLDER`)}: ${fullName}`}
            onPress={onSelectTraveler}
            style={[styles.choice, problems.length > 0 && styles.wrong]}
          >
            <Text variant="lead" style={styles.words}>
              {fullName}
            </Text>
            <Icon name="ARROW_DOWN" size={12} lineHeight={14} color="QV_LIGHT_BLUE" />
          </Touchable>
        )}
        {problems.map((problem) => (
          <Text key={problem} variant="caption" tone="urgent">
            {t(problem)}
          </Text>
        ))}
        {/* Whoever typed the day where the month belongs sees it by the month's name. */}
        {passenger && (
          <View style={styles.foot}>
            <Text variant="caption" tone="quiet" style={styles.words}>
              {`${t(`${CARD}COMPLETED_CARD_PAX_BITH_DATE`)}: ${formatDateSmallWithYear(passenger.dateOfBirth, language)}`}
            </Text>
            <Link underline accessibilityLabel={`${edit}: ${fullName}`} onPress={onEdit}>
              {edit}
            </Link>
          </View>
        )}
      </Card>
    </PressArea>
  );
};

const styles = StyleSheet.create({
  whole: { flexGrow: 1 },
  card: { flexGrow: 1, gap: 16 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1 },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: colors.GREY_LIGHT,
  },
  wrong: { borderColor: colors.QV_RED },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
