import { StyleSheet } from 'react-native';

import { VisualChecked } from '#/components/form/VisualChecked';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text } from '#/components/text';

interface Props {
  text: string;
  isAccepted: boolean;
  onPress: () => void;
}

export const ConsentRow = ({ text, isAccepted, onPress }: Props) => (
  <Touchable
    role="checkbox"
    aria-checked={isAccepted}
    accessibilityLabel={text}
    onPress={onPress}
    style={styles.row}
  >
    <VisualChecked checked={isAccepted} />
    <Text variant="lead" style={styles.text}>
      {text}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  text: { flex: 1 },
});
