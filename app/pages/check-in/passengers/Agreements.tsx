import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Markdown } from '#/components/content/markdown';
import { VisualChecked } from '#/components/form/VisualChecked';
import { Text, useTexts } from '#/components/text';
import { useConfig } from '#/store/storeHooks';

import { getLegalPage } from './legalPage';

interface AgreementProps {
  /** Markdown. */
  text: string;
  isAccepted: boolean;
  isDisabled: boolean;
  onPress: () => void;
}

const withoutMarks = (text: string): string => text.replace(/\[(.+?)\]\(.*?\)/g, '$1');

const Agreement = ({ text, isAccepted, isDisabled, onPress }: AgreementProps) => (
  <View style={styles.row}>
    <VisualChecked
      accessibilityLabel={withoutMarks(text)}
      checked={isAccepted}
      disabled={isDisabled}
      onPress={onPress}
    />
    <View style={styles.text}>
      <Markdown
        rules={{
          paragraph: ({ children }) => (
            <Text
              variant="caption"
              tone="quiet"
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

interface Props {
  /** Nobody is chosen to whom they could apply. */
  isDisabled: boolean;
  isLeavingUk: boolean;
  /** Told whether both are accepted. */
  onChange: (areAccepted: boolean) => void;
}

/** What has to be accepted before anybody checks in. */
export const Agreements = ({ isDisabled, isLeavingUk, onChange }: Props) => {
  const t = useTexts();
  const { language, storefront } = useConfig();
  const [accepted, setAccepted] = useState({ documents: false, privacy: false });
  const toggle = (name: keyof typeof accepted) => () => {
    const next = { ...accepted, [name]: !accepted[name] };
    setAccepted(next);
    onChange(next.documents && next.privacy);
  };
  return (
    <View>
      <Agreement
        text={t(
          isLeavingUk ? 'NATIVE_CHECKIN_AGREE_DOCUMENTATION_UK' : 'NATIVE_CHECKIN_REQUIRED_DOCS',
        )}
        isAccepted={accepted.documents}
        isDisabled={isDisabled}
        onPress={toggle('documents')}
      />
      <Agreement
        text={t('NATIVE_CHECKIN_PRIVACY_POLICY', { link: getLegalPage(language, storefront) })}
        isAccepted={accepted.privacy}
        isDisabled={isDisabled}
        onPress={toggle('privacy')}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  text: { flex: 1 },
});
