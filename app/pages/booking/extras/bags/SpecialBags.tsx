import { StyleSheet, View } from 'react-native';

import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import Link from '#/components/controls/link/Link';
import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';

import type { BagSelection, AvailableBags } from './bagSelection';
import { getSpecialBagName } from './getSpecialBagName';

interface Props {
  travelerName: string;
  availableBags: AvailableBags;
  choice: BagSelection;
  currencyCode: string;
  onChange: (change: (choice: BagSelection) => BagSelection) => void;
}

export const SpecialBags = ({
  travelerName,
  availableBags,
  choice,
  currencyCode,
  onChange,
}: Props) => {
  const { legCode, extraBags, specialBags } = availableBags;
  const t = useTranslations();
  const setSpecial = (bagCodes: readonly string[]) =>
    onChange((current) => ({ ...current, specialBags: bagCodes }));
  const title = t('NATIVE_BOOKING_ANCILLARIES_SPECIAL_BAGGAGE_MODAL_TITLE');
  const open = () =>
    NavigationService.showModal({
      screen: ScreenNames.BOOKING_ANCILLARIES_SPECIAL_BAGGAGE,
      title,
      passProps: {
        travelerName,
        specialBags,
        legCode,
        selected: choice.specialBags,
        maxAllowedSelection: extraBags.length - choice.bags.length,
        currencyCode,
        onSelect: setSpecial,
      },
    });
  return (
    <>
      {specialBags
        .filter(({ type }) => choice.specialBags.includes(type ?? ''))
        .map((bag) => (
          <View key={bag.type} style={styles.row}>
            <Text variant="strong" style={flexWithMinTextWidth}>
              {getSpecialBagName(bag)}
            </Text>
            <Text variant="figure">
              {MessageFormat.formatPrice(bag.getTotal(legCode), currencyCode, {
                alwaysShowsCents: true,
              })}
            </Text>
            <ButtonIcon
              icon="CROSS"
              color="GREY"
              fontSize={12}
              lineHeight={12}
              accessibilityLabel={`${t('NATIVE_ANCILLARIES_REMOVE')}: ${getSpecialBagName(bag)}, ${travelerName}`}
              onPress={() => setSpecial(choice.specialBags.filter((type) => type !== bag.type))}
            />
          </View>
        ))}
      <Link accessibilityLabel={`${title}: ${travelerName}`} onPress={open}>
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
