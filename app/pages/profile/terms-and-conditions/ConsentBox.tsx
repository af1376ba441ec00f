import { StyleSheet, View } from 'react-native';

import { VisualChecked } from '#/components/form/VisualChecked';
import { TextCombineStrong } from '#/components/layout/text-combine-strong';
import { PressArea } from '#/platform/touch';

interface Props {
  /** In Markdown. Its links open without ticking the box. */
  text: string;
  isGiven: boolean;
  onChange: (isGiven: boolean) => void;
}

const withoutMarks = (markdown: string): string =>
  markdown.replace(/\[([^\]]*)\]\([^)]*\)/g, '$1').replace(/[*_]/g, '');

/** One consent to tick, by its box or its words. */
export const ConsentBox = ({ text, isGiven, onChange }: Props) => {
  const toggle = () => onChange(!isGiven);
  return (
    <View style={styles.row}>
      <VisualChecked accessibilityLabel={withoutMarks(text)} checked={isGiven} onPress={toggle} />
      <PressArea accessible={false} tabIndex={-1} onPress={toggle} style={styles.text}>
        <TextCombineStrong keyCopy={text} />
      </PressArea>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  text: { flex: 1, paddingVertical: 8 },
});
