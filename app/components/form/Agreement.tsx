import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Markdown } from '#/components/content/markdown';
import { useStableCallback } from '#/components/page/useStableCallback';
import { Text } from '#/components/text';
import { goToWebview } from '#/config/goToWebview';
import { metrics } from '#/config/theme';

import { VisualChecked } from './VisualChecked';

interface AgreementProps {
  /** Markdown. */
  text: string;
  isAccepted: boolean;
  isDisabled?: boolean;
  /** In small print, with a round mark. */
  isQuiet?: boolean;
  onPress: () => void;
}

const withoutMarks = (text: string): string => text.replace(/\[(.+?)\]\(.*?\)/g, '$1');

interface WordsProps {
  text: string;
  isQuiet: boolean;
  onPress?: () => void;
}

/** They stay as they are while the box is ticked. */
const Words = memo(({ text, isQuiet, onPress }: WordsProps) => (
  // The box says these words already. They are read for their links only.
  <View aria-hidden={withoutMarks(text) === text} style={styles.text}>
    <Markdown
      openLink={goToWebview}
      rules={{
        paragraph: ({ children }) => (
          <Text
            variant={isQuiet || metrics.isLow ? 'caption' : 'body'}
            tone={isQuiet ? 'quiet' : 'ink'}
            suppressHighlighting
            onPress={onPress}
          >
            {children}
          </Text>
        ),
      }}
    >
      {text}
    </Markdown>
  </View>
));

/** Something that has to be accepted; what it links to can be read first, without leaving the app. */
export const Agreement = ({
  text,
  isAccepted,
  isDisabled = false,
  isQuiet = false,
  onPress,
}: AgreementProps) => {
  const press = useStableCallback(onPress);
  return (
    <View style={styles.row}>
      <VisualChecked
        accessibilityLabel={withoutMarks(text)}
        checked={isAccepted}
        disabled={isDisabled}
        square={!isQuiet}
        onPress={press}
      />
      <Words text={text} isQuiet={isQuiet} onPress={isDisabled ? undefined : press} />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  text: { flex: 1 },
});
