import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Markdown, { type MarkdownNode } from '#/components/content/markdown/Markdown';
import { Text } from '#/components/text';
import { colors, metrics } from '#/config/theme';

/** Lists between the lines `[CHECKLIST]` and `[/CHECKLIST]` have check marks. */
const LIST_BLOCK_PATTERN = /^\[(CHECKLIST|TEXTLIST)\]\r?\n([^]*?)\n\[\/\1\]$/m;

const ListItem = ({ children, number, isChecked }: MarkdownNode & { isChecked: boolean }) => (
  <View style={styles.row}>
    {isChecked ? (
      <Icon name="CHECK" size={8} lineHeight={LINE_HEIGHT} />
    ) : (
      <Text tone="secondary">{number ?? '·'}</Text>
    )}
    <Text tone="secondary" style={styles.item}>
      {children}
    </Text>
  </View>
);

interface Props {
  children: string;
}

const LegalTextBlock = ({ children, isChecked }: Props & { isChecked: boolean }) => (
  <Markdown
    styles={{ paragraph: styles.text, heading: styles.heading }}
    rules={{ listItem: (piece) => <ListItem {...piece} isChecked={isChecked} /> }}
  >
    {children}
  </Markdown>
);

export const LegalText = ({ children }: Props) => {
  // Splitting returns groups of three: the text before a block, the block's name, and its content.
  const pieces = children.split(LIST_BLOCK_PATTERN);
  return (
    <View style={styles.parts}>
      {pieces.map((text, index) =>
        index % 3 === 1 || !text.trim() ? null : (
          <LegalTextBlock key={index} isChecked={index % 3 === 2}>
            {text}
          </LegalTextBlock>
        ),
      )}
    </View>
  );
};

const LINE_HEIGHT = metrics.getScaledRoundedValue(20);

const styles = StyleSheet.create({
  parts: { gap: 15 },
  text: { color: colors.GREY },
  heading: { paddingTop: 10, fontSize: metrics.fontMedium },
  row: { flexDirection: 'row', gap: 10 },
  item: { flex: 1 },
});
