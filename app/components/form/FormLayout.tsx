import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { PageFooter } from '#/components/page/PageFooter';
import { colors, metrics } from '#/config/theme';
import { getPagePartProps } from '#/platform/navigation/getPagePartProps';

interface Props {
  footer: ReactNode;
  children: ReactNode;
}

export const FormLayout = ({ footer, children }: Props) => {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView
      {...getPagePartProps('whole')}
      behavior="padding"
      // On Android, all pages avoid the keyboard.
      enabled={Platform.OS === 'ios'}
      // The page begins below the top bar. Above the keyboard, it does not need the padding for the
      // device's lower edge.
      keyboardVerticalOffset={top + metrics.navHeight - bottom}
      style={styles.page}
    >
      {children}
      <View style={{ paddingBottom: bottom }}>
        <PageFooter>{footer}</PageFooter>
      </View>
    </KeyboardAvoidingView>
  );
};

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.WHITE } });
