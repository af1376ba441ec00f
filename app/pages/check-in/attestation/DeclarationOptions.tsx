/*
 * Renders the declaration choices as a radio group, worded for the signatory or for another
 * passenger. It holds no state: the parent passes the selected type and gets each change through
 * onSelect.
 */
import { StyleSheet, View } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import { VisualChecked } from '#/components/form/VisualChecked';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';

import { type DeclarationType, declarationOptionTypes as types } from './declarations';

/**
 * Pairs each type with the ending of its translation key, in display order. The const assertion
 * keeps the endings as literals, so the keys built from them below can be type-checked.
 */
const options = [
  [types.WITH_NEGATIVE_TEST, 'OPTION_1'],
  [types.COVID_RECOVERED_CONFIRMED, 'OPTION_2'],
  [types.WITHOUT_DOCUMENTATION, 'OPTION_3'],
] as const;

interface Props {
  isSignatory: boolean;
  selected?: DeclarationType;
  /**
   * Receives undefined when the chosen option is pressed again, so the parent must accept an empty
   * selection.
   */
  onSelect: (type: DeclarationType | undefined) => void;
}

export const DeclarationOptions = ({ isSignatory, selected, onSelect }: Props) => {
  const t = useTranslations();
  return (
    <View
      role="radiogroup"
      aria-label={t(
        isSignatory
          ? 'NATIVE_ATTESTATION_SIGNATORY_PASSENGER_DECLARATION_SUBTITLE'
          : 'NATIVE_ATTESTATION_PASSENGER_DECLARATION_EXPORT_TITLE',
      )}
      style={styles.list}
    >
      {options.map(([type, option]) => {
        const text = t(
          isSignatory
            ? `NATIVE_ATTESTATION_SIGNATORY_PASSENGER_DECLARATION_${option}`
            : `NATIVE_ATTESTATION_PASSENGER_DECLARATION_${option}`,
        );
        // False for the other types, which therefore show no warning. Both audiences share this
        // one text, although its key names the signatory. It is also added to the accessibility
        // label, since that label replaces the row's inner text for screen readers.
        const warning =
          type === types.WITHOUT_DOCUMENTATION &&
          t('NATIVE_ATTESTATION_SIGNATORY_PASSENGER_DECLARATION_OPTION_3_WARNING');
        const isSelected = selected === type;
        return (
          <Touchable
            key={type}
            role="radio"
            aria-checked={isSelected}
            accessibilityLabel={warning ? `${text} ${warning}` : text}
            onPress={() => onSelect(isSelected ? undefined : type)}
            style={[styles.option, isSelected && styles.selected]}
          >
            <VisualChecked radio checked={isSelected} />
            <View style={styles.text}>
              <Text>{text}</Text>
              {warning && <Text variant="strong">{warning}</Text>}
            </View>
          </Touchable>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  list: { gap: 12 },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: colors.GREY_LIGHT,
    backgroundColor: colors.WHITE,
  },
  selected: { borderColor: colors.QV_LIGHT_BLUE },
  text: { flex: 1, gap: 4 },
});
