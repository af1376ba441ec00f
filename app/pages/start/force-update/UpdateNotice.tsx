/*
 * Lays out an update notice in three parts: a header with an optional cross, a scrolling middle
 * with logo, version, texts and rows, and a footer with the update button. Which ways out exist is
 * the caller's decision, made by passing or omitting `onClose` and `laterButton`. The update
 * button always leads to `openAppStore` and does not close the notice. `NoticeRow` is the row that
 * callers put in as children.
 */
import { type ReactNode } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BareButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import { Text, useTranslations } from '#/components/text';
import { getAppStoreUrl } from '#/config/appVersion';
import { colors, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';
import { openUrl } from '#/platform/open-url';

/**
 * Looks the address up at each press. If there is none, the press does nothing.
 */
const openAppStore = () => {
  const url = getAppStoreUrl();
  if (url) void openUrl(url);
};

interface Props {
  version: string;
  title: string;
  subtitle: string;
  updateText: string;
  /**
   * Undefined or null brings the built-in logo.
   */
  logo?: ReactNode;
  /**
   * Affects only the built-in logo, which sits lower when there are no release notes. It does not
   * hide `children`.
   */
  hasReleaseNotes: boolean;
  children: ReactNode;
  /**
   * Without it no cross is drawn, but the header keeps its minimum height, so the content starts
   * at the same place.
   */
  onClose?: () => void;
  /**
   * Text and action come as one object, so that a button can never have one without the other.
   */
  laterButton?: { text: string; onPress: () => void };
}

/**
 * The footer stands outside the scroll view, so the update button stays in sight however long the
 * list of rows is.
 */
export const UpdateNotice = ({
  version,
  title,
  subtitle,
  updateText,
  logo,
  hasReleaseNotes,
  children,
  onClose,
  laterButton,
}: Props) => {
  const t = useTranslations();
  // The notice pads for the device's edges by itself: a bottom inset of 34 gives the footer 16 +
  // 34 = 50 points, and an inset of 0 leaves 16.
  const insets = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { paddingTop: insets.top }]}>
      <View style={styles.header}>
        {onClose && (
          <ButtonIcon
            icon="CROSS"
            color="QV_BRAND_BLUE"
            fontSize={20}
            touchablePadding={12}
            accessibilityLabel={t('NATIVE_BUTTON_CLOSE')}
            onPress={onClose}
          />
        )}
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        {logo ?? (
          <Image
            accessible={false}
            source={images.NORVANE_LOGO_FORCE_UPDATE}
            resizeMode="contain"
            style={[styles.logo, !hasReleaseNotes && styles.lower]}
          />
        )}
        <Text variant="strong" tone="secondary" style={styles.version}>
          V{version}
        </Text>
        <Text level={2} variant="heading" center style={styles.title}>
          {` ${title} `}
        </Text>
        <Text variant="lead" tone="secondary" center style={styles.subtitle}>
          {subtitle}
        </Text>
        <View style={styles.list}>{children}</View>
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: 16 + insets.bottom }]}>
        <BareButtonGeneral size="big" style={styles.button} onPress={openAppStore}>
          {updateText}
        </BareButtonGeneral>
        {laterButton && (
          <Pressable role="button" style={styles.later} onPress={laterButton.onPress}>
            <Text tone="link" style={styles.laterText}>
              {laterButton.text}
            </Text>
          </Pressable>
        )}
      </View>
    </View>
  );
};

interface RowProps {
  /**
   * May be null: the column keeps its width of 40, so the texts of all rows still line up.
   */
  icon: ReactNode;
  title: string;
  description: string;
}

/**
 * The text column takes the rest of the width, so that long descriptions wrap beside the icon.
 */
export const NoticeRow = ({ icon, title, description }: RowProps) => (
  <View style={styles.row}>
    <View style={styles.icon}>{icon}</View>
    <View style={styles.text}>
      <Text variant="title">{title}</Text>
      <Text tone="secondary">{description}</Text>
    </View>
  </View>
);

/**
 * Must stand above `styles`, which calls it while the module loads. The components may use
 * `styles` from further up because they run only later.
 */
const { getScaledRoundedValue } = metrics;

/**
 * `flexGrow` with `justifyContent` centres short content in the free height, while longer content
 * grows past it and scrolls.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.WHITE },
  header: { minHeight: getScaledRoundedValue(40), alignItems: 'flex-end', paddingHorizontal: 4 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 24,
    paddingBottom: 24,
  },
  logo: { width: getScaledRoundedValue(200), height: getScaledRoundedValue(80) },
  lower: { marginTop: getScaledRoundedValue(55) },
  version: { marginTop: 8 },
  title: { marginTop: 8 },
  subtitle: { marginTop: 8 },
  list: { alignSelf: 'stretch', marginTop: 24, gap: 20 },
  row: { flexDirection: 'row', gap: 16 },
  icon: { width: 40, alignItems: 'center' },
  text: { flex: 1, gap: 4 },
  footer: {
    alignItems: 'center',
    paddingTop: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.GREY_LIGHT_EXTRA,
  },
  button: { width: getScaledRoundedValue(245) },
  later: { minHeight: 44, paddingHorizontal: 16, justifyContent: 'center' },
  laterText: { textDecorationLine: 'underline' },
});
