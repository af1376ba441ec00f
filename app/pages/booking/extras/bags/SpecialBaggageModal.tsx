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
      travelerName: string;
      specialBags: readonly AncillaryUIModel[];
      legCode: string;
      selected: readonly string[];
      maxAllowedSelection: number;
      currencyCode: string;
      onSelect: (selected: readonly string[]) => void;
    };
  }
}

const SpecialBaggageModal = (props: PropsOf<'BOOKING_ANCILLARIES_SPECIAL_BAGGAGE'>) => {
  const { componentId, travelerName, specialBags, legCode } = props;
  const { maxAllowedSelection, currencyCode, onSelect } = props;
  const t = useTranslations();
  const [selection, setSelection] = useState(props.selected);
  const isFull = selection.length >= maxAllowedSelection;
  const toggle = (type: string) =>
    setSelection((current) =>
      current.includes(type) ? current.filter((other) => other !== type) : [...current, type],
    );
  const confirm = () => {
    onSelect(selection);
    return NavigationService.dismissModal(componentId);
  };
  return (
    <Page
      background="white"
      footer={
        <PageFooter>
          <ButtonGeneral size="big" onPress={confirm}>
            {t('NATIVE_BOOKING_ANCILLARIES_MODAL_ZIV_CTA')}
          </ButtonGeneral>
        </PageFooter>
      }
    >
      <Text variant="title" level={2}>
        {travelerName}
      </Text>
      <Text tone="secondary">{t('NATIVE_BOOKING_SPECIAL_BAGGAGE_LATER')}</Text>
      <View>
        {specialBags.map((bag) => {
          const type = bag.type ?? '';
          const isSelected = selection.includes(type);
          const isLocked = isFull && !isSelected;
          return (
            <View key={type} style={styles.row}>
              <CheckboxRow
                name={getSpecialBagName(bag)}
                tag={
                  <Text variant="strong" tone={isLocked ? 'secondary' : 'default'}>
                    {`${MessageFormat.formatCurrency(bag.getTotal(legCode), { alwaysShowsCents: true })}\u00a0`}
                    <Text variant="caption">{bag.getCurrencyCode(legCode) ?? currencyCode}</Text>
                  </Text>
                }
                isChecked={isSelected}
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
