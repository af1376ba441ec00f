import { Platform, StyleSheet } from 'react-native';

import { Text } from './Text';
import { useTranslations } from './useTranslations';

const groupProps = Platform.OS === 'web' && { role: 'img' as const };

/**
 * A price or a time that is no longer valid. Screen readers say "Was …", as they do not announce
 * the line through it.
 */
export const StrikethroughText = ({ children }: { children: string }) => {
  const t = useTranslations();
  return (
    <Text
      {...groupProps}
      aria-label={t('NATIVE_A11Y_FORMER', { value: children })}
      variant="caption"
      tone="secondary"
      style={styles.strikethrough}
    >
      {children}
    </Text>
  );
};

const styles = StyleSheet.create({ strikethrough: { textDecorationLine: 'line-through' } });
