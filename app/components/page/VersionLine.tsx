/*
 * Shows the app's version, its build number and the first letter of the environment's name in one
 * small line. The line handles long presses only, through the caller's callback.
 */
import { StyleSheet } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import { Text } from '#/components/text';
import { AppConfig } from '#/config/appConfig';
import { device } from '#/platform/device';

interface Props {
  /** Shows "1.0 (12) P" instead of "1.0 (12-P)", where P stands for the environment. */
  isLetterOutsideParentheses?: boolean;
  onLongPress?: () => void;
}

export const VersionLine = ({ isLetterOutsideParentheses = false, onLongPress }: Props) => {
  const { appVersion, buildNumber } = device;
  // An environment named "TEST" gives "1.0 (12-T)", or "1.0 (12) T" with the letter outside. For
  // an empty name, `charAt` returns an empty string, not undefined.
  const letter = AppConfig.getEnvironment().charAt(0);
  return (
    <Touchable onLongPress={onLongPress} style={styles.line}>
      <Text variant="caption" tone="secondary">
        {`${appVersion} (${buildNumber}${isLetterOutsideParentheses ? `) ${letter}` : `-${letter})`}`}
      </Text>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  line: { height: 50, alignItems: 'center', justifyContent: 'center' },
});
