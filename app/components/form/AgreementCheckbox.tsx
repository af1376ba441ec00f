import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import { useStableCallback } from '#/components/page/useStableCallback';
import { Text } from '#/components/text';
import { goToWebview } from '#/config/goToWebview';
import { metrics } from '#/config/theme';

import { VisualChecked } from './VisualChecked';

interface AgreementCheckboxProps {
  text: string;
  isAccepted: boolean;
  isDisabled?: boolean;
  isSmallPrint?: boolean;
  onPress: () => void;
}

const removeLinkMarkup = (text: string): string => text.replace(/\[(.+?)\]\(.*?\)/g, '$1');

interface AgreementTextProps {
  text: string;
  isSmallPrint: boolean;
  onPress?: () => void;
}

const AgreementText = memo(({ text, isSmallPrint, onPress }: AgreementTextProps) => (
  // Screen readers get this text from the checkbox. They only need it here if it contains links.
  <View aria-hidden={removeLinkMarkup(text) === text} style={styles.text}>
    <Markdown
      onLinkPress={goToWebview}
      rules={{
        paragraph: ({ children }) => (
          <Text
            variant={isSmallPrint || metrics.isLow ? 'caption' : 'body'}
            tone={isSmallPrint ? 'secondary' : 'default'}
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
