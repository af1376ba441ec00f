import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/controls/touchable';
import { VisualChecked } from '#/components/form/VisualChecked';
import { Card } from '#/components/layout/card';
import { Text, useTexts } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { colors } from '#/config/theme';

import type { Paper } from './documentFields';

const papers: readonly (readonly [Paper, TranslationKey])[] = [
  ['eta', 'NATIVE_TIMATIC_ELECTRONIC_TRAVEL_AUTHORIZATION'],
  ['visa', 'NATIVE_TIMATIC_PHYSICAL_VISA_LABEL'],
  ['card', 'NATIVE_TIMATIC_RESIDENCY_DOCUMENT_LABEL'],
  ['none', 'NATIVE_TIMATIC_NO_VISA_LABEL'],
];

interface RowProps {
  label: string;
  isChosen: boolean;
  isRadio?: boolean;
  onPress: () => void;
}

export const CheckRow = ({ label, isChosen, isRadio = false, onPress }: RowProps) => (
  <Touchable
    role={isRadio ? 'radio' : 'checkbox'}
    aria-checked={isChosen}
    accessibilityLabel={label}
    onPress={onPress}
    style={styles.row}
  >
    <VisualChecked radio={isRadio} checked={isChosen} />
    <Text style={styles.label}>{label}</Text>
  </Touchable>
);

interface Props {
  chosen?: Paper;
  /** The country of arrival knows an electronic authorisation. */
  hasETA: boolean;
  /** Another airline flies. */
  isPartners: boolean;
  /** Nothing, once the chosen one is pressed again. */
  onChoose: (paper?: Paper) => void;
}

/** With which paper the traveller enters the country. */
export const PaperChoice = ({ chosen, hasETA, isPartners, onChoose }: Props) => {
  const t = useTexts();
  const question = t('NATIVE_TIMATIC_TYPE_OF_VISA_SELECT_COPY');
  return (
    <View role={isPartners ? 'radiogroup' : 'group'} aria-label={question} style={styles.choice}>
      <Text variant="heading" level={2}>
        {question}
      </Text>
      <Card paddingVertical={4} paddingHorizontal={16}>
        {papers
          .filter(([paper]) => hasETA || paper !== 'eta')
          .map(([paper, label], index) => (
            <View key={paper} style={index > 0 && styles.next}>
              <CheckRow
                label={t(label)}
                isChosen={paper === chosen}
                isRadio={isPartners}
                onPress={() => onChoose(paper === chosen ? undefined : paper)}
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
