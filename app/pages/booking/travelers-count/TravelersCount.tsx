import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import NumberInput from '#/components/controls/number-input/NumberInput';
import { useFormController, withForm } from '#/components/form/engine/withForm';
import { renderFormUIInputText } from '#/components/form/renderFields';
import { asText } from '#/components/form/validation/fieldValidator';
import { Page } from '#/components/page/Page';
import { PageComponent } from '#/components/page/PageComponent';
import { PageFooter } from '#/components/page/PageFooter';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import { PASSENGERS_PROMO_FORM } from '#/models/booking/formIds';
import type { PassengerCounts, PassengerType } from '#/models/booking/passengerTypes';

import { countPassengers, type CountWarning, getMaxCounts } from './countPassengers';
import { CountWarningDialog } from './CountWarningDialog';

type Passengers = PassengerCounts & { promoCode: string };

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    PASSENGERS_PICKER_MODAL: {
      data: Passengers;
      maxTotalPassengers: number;
      onComplete: (passengers: Passengers) => void;
      originPageName?: string;
    };
  }
}

declare module '#/models/forms/FormFields' {
  interface FormFields {
    passengersPromoForm: 'promoCode';
  }
}

const MAX_PROMO_CODE_LENGTH = 8;

const rows = [
  ['ADULT', 'NATIVE_BOOK_A_FLIGHT_PASSENGERS_ADULTS', 'NATIVE_BOOK_A_FLIGHT_PASSENGERS_OVER_12'],
  ['CHILD', 'NATIVE_BOOK_A_FLIGHT_PASSENGERS_CHILDREN', 'NATIVE_BOOK_A_FLIGHT_PASSENGERS_BELOW_11'],
  ['INFANT', 'NATIVE_BOOK_A_FLIGHT_PASSENGERS_INFANTS', 'NATIVE_BOOK_A_FLIGHT_PASSENGERS_UNDER_2'],
] as const;

type Props = PropsOf<'PASSENGERS_PICKER_MODAL'>;

const Picker = ({ componentId, data, maxTotalPassengers, onComplete }: Props) => {
  const t = useTranslations();
  const { getValues } = useFormController();
  const [counts, setCounts] = useState<PassengerCounts>(data);
  const [warning, setWarning] = useState<CountWarning>();
  const maxCounts = getMaxCounts(counts, maxTotalPassengers);
  const createChangeHandler = (type: PassengerType) => (newCount: number) => {
    const result = countPassengers(counts, type, newCount, maxTotalPassengers);
    setCounts(result.counts);
    setWarning(result.warning);
  };
  const confirm = () => {
    const { ADULT, CHILD, INFANT } = counts;
    const promoCode = asText(getValues().promoCode).trim();
    onComplete({ ADULT, CHILD, INFANT, promoCode });
    return NavigationService.dismissModal(componentId);
  };

  return (
    <Page
      footer={
        <PageFooter>
          <ButtonGeneral color="QV_MEDIUM_BLUE_ALT" onPress={confirm} requireInternet size="big">
            {t('NATIVE_BOOK_A_FLIGHT_PASSENGERS_CTA')}
          </ButtonGeneral>
        </PageFooter>
      }
      background="white"
    >
      {rows.map(([type, label, hint]) => (
        <View key={type} style={styles.row}>
          <View style={styles.texts}>
            <Text variant="title">{t(label)}</Text>
            <Text tone="secondary">{t(hint)}</Text>
          </View>
          <NumberInput
            label={t(label)}
            maxValue={maxCounts[type]}
            minValue={0}
            onChange={createChangeHandler(type)}
            value={counts[type]}
          />
        </View>
      ))}
      {renderFormUIInputText({
        name: 'promoCode',
        label: t('NATIVE_BOOK_A_FLIGHT_FORM_PROMOCODE_LABEL'),
        placeholder: t('NATIVE_BOOK_A_FLIGHT_FORM_PROMOCODE_PLACEHOLDER'),
        autoCapitalize: 'characters',
        autoCorrect: false,
        maxLength: MAX_PROMO_CODE_LENGTH,
      })}
      {(['LIMIT', 'CHILDREN'] as const).map((kind) => (
        <CountWarningDialog
          key={kind}
          isVisible={warning === kind}
          onClose={() => setWarning(undefined)}
          warning={kind}
        />
      ))}
    </Page>
  );
};

const PickerForm = withForm<Props>({ form: PASSENGERS_PROMO_FORM })(Picker);

const Content = (props: Props) => (
  <PickerForm {...props} initialValues={{ promoCode: props.data.promoCode }} />
);

export default class TravelersCount extends PageComponent<Props> {
  static navigatorOptions = createTopBar({
    title: 'NATIVE_SETTINGS_PASSENGERS_PICKER_MODEL_TITLE',
    showClose: true,
  });

  pageName = [this.props.originPageName, 'passengersPickerModal'].filter(Boolean).join('-');
  Content = Content;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingBottom: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT_EXTRA,
  },
  texts: { flex: 1 },
});
