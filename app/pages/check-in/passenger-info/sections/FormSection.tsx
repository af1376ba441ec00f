import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { CollapsibleSummaryBox } from '#/components/form/collapsible-summary';
import Card from '#/components/layout/card/Card';
import { Text, useTranslations } from '#/components/text';

import { usePassenger } from '../PassengerContext';
import type { SectionKey } from '../passengerFields';
import { type SectionsState, useSections } from '../SectionsContext';
import { getSectionTitle } from '../sectionTitles';

interface Props {
  section: SectionKey;
  /** Replaces the check mark of a complete section. With false, there is none. */
  titleIcon?: ReactNode;
  summary?: ReactNode;
  help?: ReactNode;
  onOpen?: () => unknown;
  children: ReactNode;
}

interface BoxProps extends Props, Pick<SectionsState, 'setOpenSection'> {
  isOpen: boolean;
  isComplete: boolean;
}

const SectionBox = memo((props: BoxProps) => {
  const { section, titleIcon, summary, help, children, isOpen, isComplete, setOpenSection } = props;
  const t = useTranslations();
  const { isContactTracingUSA } = usePassenger();
  return (
    <Card paddingVertical={12} paddingHorizontal={16}>
      <CollapsibleSummaryBox
        title={
          <View style={styles.title}>
            {titleIcon ??
              (isComplete && <Icon name="CHECK_FULL" size={16} lineHeight={22} color="QV_GREEN" />)}
            <Text variant="title" level={2} style={styles.name}>
              {t(getSectionTitle(section, isContactTracingUSA))}
            </Text>
          </View>
        }
        help={help}
        info={summary}
        open={isOpen}
        onChangeHandler={(opens) => {
          setOpenSection(opens ? section : null);
          if (opens) props.onOpen?.();
        }}
      >
        <View style={styles.fields}>{children}</View>
      </CollapsibleSummaryBox>
    </Card>
  );
});

export const FormSection = (props: Props) => {
  const { opened, incompleteSections, setOpenSection } = useSections();
  return (
    <SectionBox
      {...props}
      isOpen={opened.section === props.section}
      isComplete={!incompleteSections.includes(props.section)}
      setOpenSection={setOpenSection}
    />
  );
};

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1 },
  fields: { gap: 8, paddingVertical: 8 },
});
