import { StyleSheet } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import { Text } from '#/components/text';
import { AppConfig } from '#/config/appConfig';
import { device } from '#/platform/device';

interface Props {
  /** The environment's letter stands behind the bracket, not in it. */
  isLetterOutsideParentheses?: boolean;
  onLongPress?: () => void;
}

/** Version, build and environment, for whoever is asked about them. A long press does what its screen wants. */
export const VersionLine = ({ isLetterOutsideParentheses = false, onLongPress }: Props) => {
  const { appVersion, buildNumber } = device;
  const letter = AppConfig.getEnvironment().charAt(0);
  return (
    <Touchable onLongPress={onLongPress} style={styles.footer}>
      <Text variant="caption" tone="quiet">
        {`${appVersion} (${buildNumber}${isLetterOutsideParentheses ? `) ${letter}` : `-${letter})`}`}
      </Text>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  footer: { height: 50, alignItems: 'center', justifyContent: 'center' },
});
