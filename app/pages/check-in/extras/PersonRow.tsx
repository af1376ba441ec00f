import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/controls/touchable';
import { VisualChecked } from '#/components/form/VisualChecked';
import { Text } from '#/components/text';

interface Props {
  name: string;
  detail: string;
  isChecked: boolean;
  /** It is paid, and only shown. */
  isLocked?: boolean;
  onPress: () => void;
}

/** Somebody who can have something, or not. */
export const PersonRow = ({ name, detail, isChecked, isLocked = false, onPress }: Props) => (
  <Touchable
    role="checkbox"
    aria-checked={isChecked}
    disabled={isLocked}
    onPress={onPress}
    style={styles.row}
  >
    <VisualChecked checked={isChecked} disabled={isLocked} color="green" width={22} height={22} />
    <View style={styles.name}>
      <Text>{name}</Text>
    </View>
    <Text variant={isLocked ? 'caption' : 'strong'} tone={isLocked ? 'quiet' : 'ink'}>
      {detail}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  name: { flex: 1 },
});
