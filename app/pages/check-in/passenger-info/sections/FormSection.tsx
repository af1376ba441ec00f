import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { CollapsibleSummaryBox } from '#/components/form/collapsible-summary';
import { Card } from '#/components/layout/card';
import { Text, useTexts } from '#/components/text';

import { usePassenger } from '../PassengerContext';
import type { SectionKey } from '../passengerForm';
import { getSectionTitle } from '../sectionTitles';

interface Props {
  section: SectionKey;
  /** In place of the check mark of a complete section; none with false. */
  mark?: ReactNode;
  /** What was filled in, while the section is closed. */
  summary?: ReactNode;
  children: ReactNode;
}

/** A part of the form. One is open at a time; a complete one is marked. */
export const FormSection = ({ section, mark, summary, children }: Props) => {
  const t = useTexts();
  const { opened, setOpenSection, completeSections, isContactTracingUSA } = usePassenger();
  const isComplete = completeSections.includes(section);
  return (
    <Card paddingVertical={12} paddingHorizontal={16}>
      <CollapsibleSummaryBox
        title={
          <View style={styles.title}>
            {mark ??
              (isComplete && <Icon name="CHECK_FULL" size={16} lineHeight={22} color="QV_GREEN" />)}
            <Text variant="title" level={2} style={styles.name}>
              {t(getSectionTitle(section, isContactTracingUSA))}
            </Text>
          </View>
        }
        info={summary}
        open={opened.section === section}
        onChangeHandler={(isOpen) => setOpenSection(isOpen ? section : null)}
      >
        <View style={styles.fields}>{children}</View>
      </CollapsibleSummaryBox>
    </Card>
  );
};

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1 },
  fields: { gap: 8, paddingVertical: 8 },
});
