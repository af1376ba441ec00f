/*
 * Measures the space that a growing container gets and passes its rounded height to `children`,
 * which is not called before that height is above 0. The result lies in an absolute layer, so it
 * cannot change the height it depends on.
 */
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface Props {
  style?: StyleProp<ViewStyle>;
  children: (height: number) => ReactNode;
}

export const RemainingHeight = ({ style, children }: Props) => {
  const [height, setHeight] = useState(0);
  return (
    <View
      onLayout={({ nativeEvent }) => setHeight(Math.round(nativeEvent.layout.height))}
      style={[styles.container, style]}
    >
      {height > 0 && <View style={StyleSheet.absoluteFill}>{children(height)}</View>}
    </View>
  );
};

const styles = StyleSheet.create({ container: { flexGrow: 1 } });
