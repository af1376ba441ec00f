import { StyleSheet, View } from 'react-native';

import { Markdown } from '#/components/content/markdown';
import { Text } from '#/components/text';
import { goToWebview } from '#/config/goToWebview';
import { metrics } from '#/config/theme';

import { VisualChecked } from './VisualChecked';

interface AgreementProps {
  /** Markdown. */
  text: string;
  isAccepted: boolean;
  isDisabled?: boolean;
  onPress: () => void;
}

const withoutMarks = (text: string): string => text.replace(/\[(.+?)\]\(.*?\)/g, '$1');

/** Something that has to be accepted; what it links to can be read first, without leaving the app. */
export const Agreement = ({ text, isAccepted, isDisabled = false, onPress }: AgreementProps) => (
  <View style={styles.row}>
    <VisualChecked
      accessibilityLabel={withoutMarks(text)}
      checked={isAccepted}
      disabled={isDisabled}
      onPress={onPress}
    />
    {/* The box says these words already. They are read for their links only. */}
    <View aria-hidden={withoutMarks(text) === text} style={styles.text}>
      <Markdown
        openLink={(address) => goToWebview(address)}
        rules={{
          paragraph: ({ children }) => (
            <Text
              variant={metrics.isLow ? 'caption' : 'body'}
              suppressHighlighting
              onPress={isDisabled ? undefined : onPress}
            >
              {children}
            </Text>
          ),
        }}
      >
        {text}
      </Markdown>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  text: { flex: 1 },
});
