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
  selectedIndex: number;
  onSelect: (index: number) => void;
}

const PickerField = ({ label, names, selectedIndex, onSelect }: PickerFieldProps) => {
  const open = () =>
    openPicker(
      {
        title: label,
        selected: names[selectedIndex],
        list: names.map((name) => ({ key: name, value: name, text: name })),
      },
      (name) => onSelect(names.indexOf(String(name))),
    );
  return (
    <FormikUIInputText
      clearButton={false}
      editable={false}
      icon="ARROW_DOWN"
      input={{ value: names[selectedIndex] ?? '' }}
      label={label}
      onPress={open}
      showValidationIcon={false}
    />
  );
};

export const Allowances = ({ table }: { table: BaggageTable }) => {
  const t = useTranslations();
  const [flightIndex, setFlightIndex] = useState(0);
  const [travelerIndex, setTravelerIndex] = useState(0);
  const travelers = table.flights[flightIndex]?.travelers ?? [];
  const selectFlight = (index: number) => {
    setFlightIndex(index);
    setTravelerIndex(0);
  };
  return (
    <View>
      <PickerField
        selectedIndex={flightIndex}
        label={table.label}
        names={table.flights.map(({ name }) => name)}
        onSelect={selectFlight}
      />
      <PickerField
        selectedIndex={travelerIndex}
        label={t('NATIVE_PASSENGER_INFO_CARD_TITLE')}
        names={travelers.map(({ name }) => name)}
        onSelect={setTravelerIndex}
      />
      {/* Closes the rows of the previous selection. */}
      <View key={`${flightIndex} ${travelerIndex}`}>
        {travelers[travelerIndex]?.rows.map((row, index) => (
          <AllowanceRow key={index} {...row} columns={table.columns} />
        ))}
      </View>
    </View>
  );
};
