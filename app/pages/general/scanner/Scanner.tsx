import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';

import Link from '#/components/controls/link/Link';
import { Page } from '#/components/page/Page';
import { Text, useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import { Navigation, useScreenId } from '#/platform/navigation';
import type { TextCameraProps } from '#/platform/text-recognition';
// Apart from the rest, because it loads the recogniser.
import { TextCamera } from '#/platform/text-recognition/TextCamera';

interface Props {
  /** Share of the document's page that its machine-readable lines take; without it all of the page is read. */
  zoneHeightRatio?: number;
  isDone?: boolean;
  onTexts: TextCameraProps['onTexts'];
  icon: ImageSourcePropType;
  title: string;
  text: string;
  /** What the person should do differently. */
  hint?: string;
  onManualEntry: () => unknown;
}

const getFrameColor = (isDone: boolean, hint?: string) => {
  if (isDone) return colors.QV_GREEN;
  return hint ? colors.QV_RED : colors.WHITE;
};

/** Shows what the camera sees, with a frame to lay a document or its lines in. */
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
  // A picture may still be read while the person leaves. It must not write over what is typed next.
  const tellTexts: Props['onTexts'] = (texts, picture) => {
    if (Navigation.isOpen(screenId)) onTexts(texts, picture);
  };
  const frame = [styles.frame, { borderColor: getFrameColor(isDone, hint) }];
  return (
    <Page
      background="white"
      header={
        <View style={styles.camera}>
          <TextCamera isReading={!isDone} onTexts={tellTexts} />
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
      style={styles.words}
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
  // Darkens all that lies around it.
  frame: { boxShadow: `0 0 0 1000px ${colors.BLACK_40_ALPHA}` },
  words: { alignItems: 'center', justifyContent: 'center' },
  icon: { width: 120, height: 90 },
  link: { minHeight: 44, alignSelf: 'center' },
});
