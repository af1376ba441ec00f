import { StyleSheet, View } from 'react-native';

import { SelectableOption } from '#/components/form/SelectableGroup';
import { useTranslations } from '#/components/text';

interface Props<Key extends string> {
  /** How heavy a bag may be, and what it costs then. */
  options: readonly { key: Key; title: string }[];
  chosen: Key;
  /** Which bag it is, for who only hears the options. */
  bagName?: string;
  onSelect: (key: Key) => void;
}

/** Lets a traveller take a lighter bag for less money, or the heavier one again. */
export const BagWeightPicker = <Key extends string>({
  options,
  chosen,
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
          isSelected={key === chosen}
          onSelectHandler={() => (key === chosen ? undefined : onSelect(key))}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ options: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
