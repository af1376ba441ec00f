import { StyleSheet, View } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import { VisualChecked } from '#/components/form/VisualChecked';
import Card from '#/components/layout/card/Card';
import { Text, useTranslations } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { colors } from '#/config/theme';

import type { DocumentType } from './documentFields';

const documentTypes: readonly (readonly [DocumentType, TranslationKey])[] = [
  ['eta', 'NATIVE_TIMATIC_ELECTRONIC_TRAVEL_AUTHORIZATION'],
  ['visa', 'NATIVE_TIMATIC_PHYSICAL_VISA_LABEL'],
  ['card', 'NATIVE_TIMATIC_RESIDENCY_DOCUMENT_LABEL'],
  ['none', 'NATIVE_TIMATIC_NO_VISA_LABEL'],
];

interface RowProps {
  label: string;
  isSelected: boolean;
  isRadio?: boolean;
  onPress: () => void;
}

export const SelectableRow = ({ label, isSelected, isRadio = false, onPress }: RowProps) => (
  <Touchable
    role={isRadio ? 'radio' : 'checkbox'}
    aria-checked={isSelected}
    accessibilityLabel={label}
    onPress={onPress}
    style={styles.row}
  >
    <VisualChecked radio={isRadio} checked={isSelected} />
    <Text style={styles.label}>{label}</Text>
  </Touchable>
);

interface Props {
  selected?: DocumentType;
  hasETA: boolean;
  isPartnerFlight: boolean;
  onSelect: (type?: DocumentType) => void;
}

export const DocumentTypePicker = ({ selected, hasETA, isPartnerFlight, onSelect }: Props) => {
  const t = useTranslations();
  const question = t('NATIVE_TIMATIC_TYPE_OF_VISA_SELECT_COPY');
  return (
    <View
      role={isPartnerFlight ? 'radiogroup' : 'group'}
      aria-label={question}
      style={styles.choice}
    >
      <Text variant="heading" level={2}>
        {question}
      </Text>
      <Card paddingVertical={4} paddingHorizontal={16}>
        {documentTypes
          .filter(([type]) => hasETA || type !== 'eta')
          .map(([type, label], index) => (
            <View key={type} style={index > 0 && styles.next}>
              <SelectableRow
                label={t(label)}
                isSelected={type === selected}
                isRadio={isPartnerFlight}
                onPress={() => onSelect(type === selected ? undefined : type)}
              />
            </View>
          ))}
      </Card>
    </View>
  );
};

const styles = StyleSheet.create({
  choice: { gap: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52 },
  label: { flex: 1 },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.GREY_LIGHT },
});
