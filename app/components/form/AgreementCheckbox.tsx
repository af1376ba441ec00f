import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import { useStableCallback } from '#/components/page/useStableCallback';
import { Text } from '#/components/text';
import { goToWebview } from '#/config/goToWebview';
import { metrics } from '#/config/theme';

import { VisualChecked } from './VisualChecked';

interface AgreementCheckboxProps {
  /** Markdown. */
  text: string;
  isAccepted: boolean;
  isDisabled?: boolean;
  /** In small print, with a round mark. */
  isSmallPrint?: boolean;
  onPress: () => void;
}

const removeLinkMarkup = (text: string): string => text.replace(/\[(.+?)\]\(.*?\)/g, '$1');

interface AgreementTextProps {
  text: string;
  isSmallPrint: boolean;
  onPress?: () => void;
}

/** They stay as they are while the box is ticked. */
const AgreementText = memo(({ text, isSmallPrint, onPress }: AgreementTextProps) => (
  // The box says these words already. They are read for their links only.
  <View aria-hidden={removeLinkMarkup(text) === text} style={styles.text}>
    <Markdown
      onLinkPress={goToWebview}
      rules={{
        paragraph: ({ children }) => (
          <Text
            variant={isSmallPrint || metrics.isLow ? 'caption' : 'body'}
            tone={isSmallPrint ? 'quiet' : 'ink'}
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
export const AgreementCheckbox = ({
  text,
  isAccepted,
  isDisabled = false,
  isSmallPrint = false,
  onPress,
}: AgreementCheckboxProps) => {
  const press = useStableCallback(onPress);
  return (
    <View style={styles.row}>
      <VisualChecked
        accessibilityLabel={removeLinkMarkup(text)}
        checked={isAccepted}
        disabled={isDisabled}
        square={!isSmallPrint}
        onPress={press}
      />
      <AgreementText
        text={text}
        isSmallPrint={isSmallPrint}
        onPress={isDisabled ? undefined : press}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  text: { flex: 1 },
});
