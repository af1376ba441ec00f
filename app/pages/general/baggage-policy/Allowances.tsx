import { useState } from 'react';
import { View } from 'react-native';

import { openPicker } from '#/components/form/openPicker';
import { FormikUIInputText } from '#/components/form/text/FormikUIInputText';
import { useTranslations } from '#/components/text';

import { AllowanceRow } from './AllowanceRow';
import type { BaggageTable } from './parseBaggageTable';

interface PickerFieldProps {
  label: string;
  names: readonly string[];
  chosen: number;
  onSelect: (index: number) => void;
}

const PickerField = ({ label, names, chosen, onSelect }: PickerFieldProps) => {
  const open = () =>
    openPicker(
      {
        title: label,
        selected: names[chosen],
        list: names.map((name) => ({ key: name, value: name, text: name })),
      },
      (name) => onSelect(names.indexOf(String(name))),
    );
  return (
    <FormikUIInputText
      clearButton={false}
      editable={false}
      icon="ARROW_DOWN"
      input={{ value: names[chosen] ?? '' }}
      label={label}
      onPress={open}
      showValidationIcon={false}
    />
  );
};

/** What may be taken along, for one kind of flight and of traveller at a time. */
export const Allowances = ({ table }: { table: BaggageTable }) => {
  const t = useTranslations();
  const [from, setFrom] = useState(0);
  const [to, setTo] = useState(0);
  const travellers = table.flights[from]?.travellers ?? [];
  const chooseFlight = (index: number) => {
    setFrom(index);
    setTo(0);
  };
  return (
    <View>
      <PickerField
        chosen={from}
        label={table.label}
        names={table.flights.map(({ name }) => name)}
        onSelect={chooseFlight}
      />
      <PickerField
        chosen={to}
        label={t('NATIVE_PASSENGER_INFO_CARD_TITLE')}
        names={travellers.map(({ name }) => name)}
        onSelect={setTo}
      />
      {/* What was open belongs to the former choice. */}
      <View key={`${from} ${to}`}>
        {travellers[to]?.rows.map((row, index) => (
          <AllowanceRow key={index} {...row} columns={table.columns} />
        ))}
      </View>
    </View>
  );
};
