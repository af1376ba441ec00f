import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Icon } from '#/components/controls/icon';
import { Link } from '#/components/controls/link';
import { Touchable } from '#/components/controls/touchable';
import { Card } from '#/components/layout/card';
import { Initials } from '#/components/layout/Initials';
import { Text, useTexts } from '#/components/text';
import { formatDateSmallWithYear } from '#/config/dates';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { colors } from '#/config/theme';
import { colorOfTraveler } from '#/models/booking/travelerColorList';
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
  onChoose: () => void;
  onEdit: () => void;
}

const CARD = 'NATIVE_BOOKING_PAX_SELECTION_';

type Passenger = TravelerSlot['passenger'];

const shortName = (passenger: Passenger) => passenger?.nickname || passenger?.firstName;
const fullName = (passenger: Passenger) =>
  passenger && `${passenger.firstName} ${passenger.lastName}`;

const Header = ({ slot, index, total }: Pick<Props, 'slot' | 'index' | 'total'>) => {
  const t = useTexts();
  const { passenger } = slot;
  const title = shortName(passenger) || t(`${CARD}EMPTY_CARD_TITLE`);
  const type = t(`${CARD}COMPLETED_CARD_TYPE_${slot.type}`);
  const place = t('NATIVE_BOOKING_PAX_INFO_FORM_PLACE', { place: index + 1, total, type });
  return (
    <View style={styles.header}>
      <Initials person={passenger} color={passenger ? colorOfTraveler(index) : 'GREY'} />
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

/** One place of the booking, and who takes it. */
export const SlotCard = (props: Props) => {
  const { slot, index, total, isMember, problems, onChoose, onEdit } = props;
  const t = useTexts();
  const language = useSelector(getLanguage);
  const { passenger } = slot;
  const emptyText = t(
    isMember ? `${CARD}EMPTY_CARD_PLACEHOLDER` : `${CARD}EMPTY_CARD_ADD_PLACEHOLDER`,
  );
  const name = (isMember ? fullName(passenger) : shortName(passenger)) || undefined;
  const edit = t(`${CARD}COMPLETED_CARD_LINK_EDIT`);
  return (
    // The keyboard and screen readers have the button in it.
    <PressArea
      accessible={false}
      tabIndex={-1}
      onPress={onChoose}
      onPressOpacity={1}
      style={styles.whole}
    >
      <Card style={styles.card}>
        <Header {...{ slot, index, total }} />
        <Text>
          {t(
            isMember
              ? `${CARD}EMPTY_CARD_DESCRIPTION`
              : `${CARD}EMPTY_CARD_DESCRIPTION_NOT_LOGGED_IN`,
          )}
        </Text>
        <Touchable
          aria-label={name && `${isMember ? emptyText : edit}: ${name}`}
          onPress={onChoose}
          style={[styles.choice, problems.length > 0 && styles.wrong]}
        >
          <Text variant="lead" tone={passenger ? 'ink' : 'link'} style={styles.words}>
            {name || emptyText}
          </Text>
          <Icon
            name={isMember || passenger ? 'ARROW_DOWN' : 'PLUS'}
            size={12}
            lineHeight={14}
            color="QV_LIGHT_BLUE"
          />
        </Touchable>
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
            <Link underline accessibilityLabel={`${edit}: ${name}`} onPress={onEdit}>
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
