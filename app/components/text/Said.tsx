import { StyleSheet } from 'react-native';

import { Announced } from './Announced';
import { Text } from './Text';

interface Props {
  /** Nothing while there is nothing to tell. */
  words: string;
}

/** Tells whoever hears the screen what others see change on it, such as how many entries a search leaves. */
export const Said = ({ words }: Props) => (
  <Announced words={words} style={styles.unseen}>
    <Text>{words}</Text>
  </Announced>
);

const styles = StyleSheet.create({
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0 },
});
