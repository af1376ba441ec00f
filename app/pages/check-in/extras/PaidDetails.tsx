import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import OverlayModalWrapper from '#/components/overlays/overlay-modal-wrapper/OverlayModalWrapper';
import { Text } from '#/components/text';

interface Props {
  isVisible: boolean;
  title: string;
  text: string;
  items: readonly { key: string; title: ReactNode; names: readonly string[] }[];
  onClose: () => void;
}

export const PaidDetails = ({ isVisible, title, text, items, onClose }: Props) => (
  <OverlayModalWrapper visible={isVisible} title={title} onPress={onClose}>
    <View style={styles.body}>
      <Text>{text}</Text>
      {items.map((item) => (
        <View key={item.key}>
          <Text variant="strong">{item.title}</Text>
          <Text tone="secondary">{item.names.join('\n')}</Text>
        </View>
      ))}
    </View>
  </OverlayModalWrapper>
);

const styles = StyleSheet.create({ body: { gap: 12, padding: 20 } });
