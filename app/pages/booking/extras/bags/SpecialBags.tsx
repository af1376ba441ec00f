import { StyleSheet, View } from 'react-native';

import { ButtonIcon } from '#/components/controls/button-icon';
import { Link } from '#/components/controls/link';
import { roomForWords } from '#/components/layout/roomForWords';
import { Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';

import type { BagChoice, BagSale } from './bagChoices';
import { nameOfBag } from './nameOfBag';

interface Props {
  /** Whose they are. */
  owner: string;
  sale: BagSale;
  choice: BagChoice;
  currencyCode: string;
  onChange: (change: (choice: BagChoice) => BagChoice) => void;
}

/** The sports equipment and instruments that a traveller takes, and the way to more of them. */
export const SpecialBags = ({ owner, sale, choice, currencyCode, onChange }: Props) => {
  const { legCode, places, special } = sale;
  const t = useTexts();
  const setSpecial = (chosen: readonly string[]) =>
    onChange((known) => ({ ...known, special: chosen }));
  const title = t('NATIVE_BOOKING_ANCILLARIES_SPECIAL_BAGGAGE_MODAL_TITLE');
  const open = () =>
    NavigationService.showModal({
      screen: ScreenNames.BOOKING_ANCILLARIES_SPECIAL_BAGGAGE,
      title,
      passProps: {
        owner,
        specialBags: special,
        legCode,
        chosen: choice.special,
        maxAllowedSelection: places.length - choice.bags.length,
        currencyCode,
        onChoose: setSpecial,
      },
    });
  return (
    <>
      {special
        .filter(({ type }) => choice.special.includes(type ?? ''))
        .map((bag) => (
          <View key={bag.type} style={styles.row}>
            <Text variant="strong" style={roomForWords}>
              {nameOfBag(bag)}
            </Text>
            <Text variant="figure">
              {MessageFormat.formatPrice(bag.getTotal(legCode), currencyCode, true)}
            </Text>
            <ButtonIcon
              icon="CROSS"
              color="GREY"
              fontSize={12}
              lineHeight={12}
              accessibilityLabel={`${t('NATIVE_ANCILLARIES_REMOVE')}: ${nameOfBag(bag)}, ${owner}`}
              onPress={() => setSpecial(choice.special.filter((type) => type !== bag.type))}
            />
          </View>
        ))}
      <Link accessibilityLabel={`${title}: ${owner}`} onPress={open}>
        {title}
      </Link>
    </>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 12,
    minHeight: 44,
  },
});
