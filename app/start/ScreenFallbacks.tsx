import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';

import { colors, fonts, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import { Navigation } from '#/platform/navigation';
import { useReconnect } from '#/platform/network/useReconnect';

import { useHasElapsed } from '#/components/page/useHasElapsed';
import { useOpaqueTopBar } from '#/components/page/useOpaqueTopBar';

export const ScreenLoading = () => {
  const isLong = useHasElapsed();
  return (
    <View style={styles.centered}>
      {isLong && (
        <ActivityIndicator
          size="large"
          color={colors.QV_LIGHT_BLUE}
          accessibilityLabel={TranslateManager.get('NATIVE_A11Y_LOADING')}
        />
      )}
    </View>
  );
};

interface FailureProps {
  componentId: string;
  onRetry: () => void;
}

export const ScreenError = ({ componentId, onRetry }: FailureProps) => {
  useReconnect(onRetry);
  useOpaqueTopBar(componentId);
  return (
    <View style={styles.centered}>
      <Text style={styles.title} role="heading" aria-level={2}>
        {TranslateManager.get('NATIVE_SCREEN_FAILURE_TITLE')}
      </Text>
      <Text style={styles.text}>{TranslateManager.get('NATIVE_SCREEN_FAILURE_TEXT')}</Text>
      <Pressable role="button" style={[styles.button, styles.main]} onPress={onRetry}>
        <Text style={styles.mainLabel}>{TranslateManager.get('NATIVE_SCREEN_FAILURE_RETRY')}</Text>
      </Pressable>
      {Navigation.canCloseScreen(componentId) && (
        <Pressable
          role="button"
          style={styles.button}
          onPress={() => void Navigation.closeScreen(componentId)}
        >
          <Text style={styles.label}>{TranslateManager.get('NATIVE_A11Y_BACK')}</Text>
        </Pressable>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  centered: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: metrics.padding,
    backgroundColor: colors.GREY_BACKGROUND,
  },
  title: {
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_LIGHT,
    fontSize: metrics.fontXLarge,
    textAlign: 'center',
  },
  text: {
    marginTop: 8,
    marginBottom: 4,
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontSmall,
    textAlign: 'center',
  },
  button: {
    alignSelf: 'stretch',
    minHeight: 48,
    marginTop: 12,
    borderWidth: 1,
    borderRadius: 24,
    borderColor: colors.QV_LIGHT_BLUE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  main: { borderColor: colors.QV_RED, backgroundColor: colors.QV_RED },
  mainLabel: {
    color: colors.WHITE,
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: metrics.fontMedium,
  },
  label: {
    color: colors.QV_LIGHT_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: metrics.fontMedium,
  },
});
