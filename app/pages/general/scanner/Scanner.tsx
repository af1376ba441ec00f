import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';

import Link from '#/components/controls/link/Link';
import { Page } from '#/components/page/Page';
import { Text, useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import { Navigation, useScreenId } from '#/platform/navigation';
import type { TextCameraProps } from '#/platform/text-recognition';
// In a file of its own, because it loads the text recognizer.
import { TextCamera } from '#/platform/text-recognition/TextCamera';

interface Props {
  /**
   * Height of the machine-readable lines, as a share of the page. Without it, the whole page is
   * read.
   */
  zoneHeightRatio?: number;
  isDone?: boolean;
  onTexts: TextCameraProps['onTexts'];
  icon: ImageSourcePropType;
  title: string;
  text: string;
  hint?: string;
  onManualEntry: () => unknown;
}

const getFrameColor = (isDone: boolean, hint?: string) => {
  if (isDone) return colors.QV_GREEN;
  return hint ? colors.QV_RED : colors.WHITE;
};

export const Scanner = (props: Props) => {
  const {
    zoneHeightRatio,
    isDone = false,
    onTexts,
    icon,
    title,
    text,
    hint,
    onManualEntry,
  } = props;
  const t = useTranslations();
  const screenId = useScreenId();
  // An image may still be processed when the user leaves. Its texts must not replace later input.
  const reportTexts: Props['onTexts'] = (texts, image) => {
    if (Navigation.isOpen(screenId)) onTexts(texts, image);
  };
  const frame = [styles.frame, { borderColor: getFrameColor(isDone, hint) }];
  return (
    <Page
      background="white"
      header={
        <View style={styles.camera}>
          <TextCamera isReading={!isDone} onTexts={reportTexts} />
          {zoneHeightRatio ? (
            <View style={styles.page}>
              <View style={[styles.zone, { height: pageHeight * zoneHeightRatio }, frame]} />
            </View>
          ) : (
            <View style={[styles.page, frame]} />
          )}
        </View>
      }
      footer={
        <Link underline containerStyles={styles.link} onPress={onManualEntry}>
          {t('NATIVE_PASSPORT_SCANNER_CTA')}
        </Link>
      }
      style={styles.text}
    >
      <Image source={icon} resizeMode="contain" style={styles.icon} />
      <View aria-live="polite">
        {hint && !isDone && (
          <Text variant="strong" tone="error" center>
            {hint}
          </Text>
        )}
      </View>
      <Text variant="title" size={30} level={1} center>
        {title}
      </Text>
      <Text center>{text}</Text>
    </Page>
  );
};

const pageHeight = Math.round(metrics.height / 4);

const styles = StyleSheet.create({
  camera: {
    height: Math.round(metrics.height * 0.4),
    overflow: 'hidden',
    backgroundColor: colors.QV_BRAND_DARK_BLUE,
  },
  page: {
    position: 'absolute',
    top: Math.round(metrics.height / 8),
    left: 8,
    right: 8,
    height: pageHeight,
    borderWidth: 2,
    borderColor: colors.WHITE,
    borderRadius: 8,
  },
  zone: {
    position: 'absolute',
    bottom: 8,
    left: 8,
    right: 8,
    borderWidth: 2,
    borderRadius: 4,
  },
  frame: { boxShadow: `0 0 0 1000px ${colors.BLACK_40_ALPHA}` },
  text: { alignItems: 'center', justifyContent: 'center' },
  icon: { width: 120, height: 90 },
  link: { minHeight: 44, alignSelf: 'center' },
});
