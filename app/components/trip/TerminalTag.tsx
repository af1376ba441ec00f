import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';

interface TerminalTagProps {
  terminal?: string | null;
  showFullText?: boolean;
}

const formatTerminal = (terminal: string, showFullText: boolean): string => {
  if (showFullText)
    return TranslateManager.get('NATIVE_SEGMENT_DETAIL_ITEM_TERMINAL', { terminal });
  return terminal.startsWith('T') ? terminal : `T${terminal}`;
};

export const TerminalTag = ({ terminal, showFullText = false }: TerminalTagProps) =>
  typeof terminal === 'string' && terminal ? (
    <View style={styles.box}>
      <Text variant="caption">{formatTerminal(terminal, showFullText)}</Text>
    </View>
  ) : null;

const { scale } = metrics;

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: scale(15),
    paddingHorizontal: 3,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 3,
    borderColor: colors.GREY_ALPHA_50,
    backgroundColor: colors.QV_LIGHT_BLUE_ALPHA_10,
  },
});
