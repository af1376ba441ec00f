import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { LiveRegion, Text } from '#/components/text';
import { useValueAfterPress } from '#/platform/touch';

interface Props {
  id?: string;
  /** Label of the field, announced with the error, as the user may already be in another field. */
  name?: string;
  text: string;
  style?: StyleProp<ViewStyle>;
}

export const FieldErrorText = ({ id, name, text: latestText, style }: Props) => {
  const text = useValueAfterPress(latestText);
  return (
    <LiveRegion message={text && name ? `${name}: ${text}` : text} style={style}>
      {text !== '' && name && <Text style={styles.visuallyHidden}>{`${name}: `}</Text>}
      {text !== '' && (
        <Text id={id} variant="caption" tone="error">
          {text}
        </Text>
      )}
    </LiveRegion>
  );
};

const styles = StyleSheet.create({
  visuallyHidden: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
});
