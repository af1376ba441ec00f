import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import Icon from '#/components/controls/icon/Icon';
import Link from '#/components/controls/link/Link';
import { LiveRegion, Text, type TextTone, useTranslations } from '#/components/text';
import { type ColorKey, colors, type GlyphName } from '#/config/theme';
import { type ImageKey, images } from '#/config/theme/images';

interface Kind {
  icon: GlyphName;
  color: ColorKey;
  background: ColorKey;
  tone: TextTone;
}

const kinds = {
  info: { icon: 'INFO', color: 'QV_LIGHT_BLUE', background: 'QV_LIGHT_BLUE_ULTRA', tone: 'ink' },
  good: { icon: 'CHECK', color: 'QV_GREEN', background: 'QV_LIGHT_GREEN', tone: 'good' },
  warning: { icon: 'WARNING', color: 'QV_ORANGE', background: 'QV_CREAM', tone: 'late' },
  failure: { icon: 'WARNING', color: 'QV_RED', background: 'LAVENDER_BLUSH', tone: 'urgent' },
} satisfies Record<string, Kind>;

interface NoticeProps {
  kind?: keyof typeof kinds;
  /** In place of the sign of its kind. */
  image?: ImageKey;
  title?: string;
  children?: ReactNode;
  /** One thing to do about it; `labelIncludesTitle` where several notices stand together, and each has the same to do. */
  action?: { label: string; labelIncludesTitle?: boolean; onPress: () => unknown };
  /** With it, a cross takes the notice away. */
  onClose?: () => void;
}

/** Something to know, within a page. Screen readers say a warning or a failure as soon as it appears. */
export const Notice = ({ kind = 'info', image, title, children, action, onClose }: NoticeProps) => {
  const t = useTranslations();
  const { icon, color, background, tone }: Kind = kinds[kind];
  const content = (
    <>
      {image ? (
        <Image accessible={false} source={images[image]} style={styles.picture} />
      ) : (
        <Icon name={icon} size={20} lineHeight={22} color={color} />
      )}
      <View style={styles.words}>
        {title && (
          <Text variant="strong" tone={tone}>
            {title}
          </Text>
        )}
        {typeof children === 'string' ? <Text>{children}</Text> : children}
        {action && (
          <Link
            accessibilityLabel={action.labelIncludesTitle ? `${action.label}: ${title}` : undefined}
            onPress={action.onPress}
          >
            {action.label}
          </Link>
        )}
      </View>
      {onClose && (
        <ButtonIcon
          icon="CLOSE"
          color="QV_BRAND_BLUE"
          fontSize={16}
          lineHeight={16}
          accessibilityLabel={title && `${t('NATIVE_BUTTON_CLOSE')}: ${title}`}
          onPress={onClose}
        />
      )}
    </>
  );
  const style = [styles.notice, { backgroundColor: colors[background] }];
  if (kind === 'info' || kind === 'good') return <View style={style}>{content}</View>;

  const message = [title, typeof children === 'string' && children].filter(Boolean).join('. ');
  return (
    <LiveRegion role="alert" message={message} style={style}>
      {content}
    </LiveRegion>
  );
};

const styles = StyleSheet.create({
  notice: { flexDirection: 'row', gap: 12, padding: 16, borderRadius: 16 },
  picture: { width: 32, height: 32 },
  words: { flex: 1, alignItems: 'flex-start', gap: 4 },
});
