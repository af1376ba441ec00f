import { StyleSheet, View } from 'react-native';

import { SelectableOption } from '#/components/form/SelectableGroup';
import { useTranslations } from '#/components/text';

interface Props<Key extends string> {
  options: readonly { key: Key; title: string }[];
  selected: Key;
  bagName?: string;
  onSelect: (key: Key) => void;
}

export const BagWeightPicker = <Key extends string>({
  options,
  selected,
  bagName,
  onSelect,
}: Props<Key>) => {
  const t = useTranslations();
  const label = t('NATIVE_BAGGAGE_ALLOWANCE_SELECT_WEIGHT');
  return (
    <View
      role="radiogroup"
      aria-label={bagName ? `${label}: ${bagName}` : label}
      style={styles.options}
    >
      {options.map(({ key, title }) => (
        <SelectableOption
          key={key}
          title={title}
          isSelected={key === selected}
          onSelectHandler={() => (key === selected ? undefined : onSelect(key))}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ options: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
