import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { CheckboxRow } from '#/components/extras/CheckboxRow';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import type { AncillaryUIModel } from '#/models/booking/BookingAncillary';

import { getSpecialBagName } from './getSpecialBagName';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_ANCILLARIES_SPECIAL_BAGGAGE: {
      /** Who takes them. */
      owner: string;
      specialBags: readonly AncillaryUIModel[];
      legCode: string;
      /** The codes of those that the traveller takes already. */
      chosen: readonly string[];
      /** Each takes the place of an extra bag. */
      maxAllowedSelection: number;
      currencyCode: string;
      onChoose: (chosen: readonly string[]) => void;
    };
  }
}

/** The screen BOOKING_ANCILLARIES_SPECIAL_BAGGAGE: which special bags one traveller takes on one leg. */
const SpecialBaggageModal = (props: PropsOf<'BOOKING_ANCILLARIES_SPECIAL_BAGGAGE'>) => {
  const { componentId, owner, specialBags, legCode } = props;
  const { maxAllowedSelection, currencyCode, onChoose } = props;
  const t = useTranslations();
  const [chosen, setChosen] = useState(props.chosen);
  const isFull = chosen.length >= maxAllowedSelection;
  const toggle = (type: string) =>
    setChosen((known) =>
      known.includes(type) ? known.filter((one) => one !== type) : [...known, type],
    );
  const handOver = () => {
    onChoose(chosen);
    return NavigationService.dismissModal(componentId);
  };
  return (
    <Page
      background="white"
      footer={
        <PageFooter>
          <ButtonGeneral size="big" onPress={handOver}>
            {t('NATIVE_BOOKING_ANCILLARIES_MODAL_ZIV_CTA')}
          </ButtonGeneral>
        </PageFooter>
      }
    >
      <Text variant="title" level={2}>
        {owner}
      </Text>
      <View>
        {specialBags.map((bag) => {
          const type = bag.type ?? '';
          const isChosen = chosen.includes(type);
          const isLocked = isFull && !isChosen;
          return (
            <View key={type} style={styles.row}>
              <CheckboxRow
                name={getSpecialBagName(bag)}
                tag={
                  <Text variant="strong" tone={isLocked ? 'quiet' : 'ink'}>
                    {`${MessageFormat.formatCurrency(bag.getTotal(legCode), true)}\u00a0`}
                    <Text variant="caption">{bag.getCurrencyCode(legCode) ?? currencyCode}</Text>
                  </Text>
                }
                isChecked={isChosen}
                isLocked={isLocked}
                onPress={() => toggle(type)}
              />
            </View>
          );
        })}
      </View>
    </Page>
  );
};

SpecialBaggageModal.navigatorOptions = createTopBar({ showClose: true });

export default SpecialBaggageModal;

const styles = StyleSheet.create({
  row: {
    paddingVertical: 6,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT,
  },
});
