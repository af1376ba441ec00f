/*
 * Draws a coloured box with an icon or image, texts, an optional link and an optional close
 * button. The kind picks one row of a table, which sets the icon, its colour, the background and
 * the tone of the title. The same content is then wrapped in one of two ways: a plain view for
 * info and success, or a live region with the alert role for warning and error.
 */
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

/**
 * `satisfies` checks each row against `Kind` but keeps the four keys, so that `kind` accepts just
 * these names. A `Record<string, Kind>` annotation would let any string through.
 */
const kinds = {
  info: {
    icon: 'INFO',
    color: 'QV_LIGHT_BLUE',
    background: 'QV_LIGHT_BLUE_ULTRA',
    tone: 'default',
  },
  success: { icon: 'CHECK', color: 'QV_GREEN', background: 'QV_LIGHT_GREEN', tone: 'success' },
  warning: { icon: 'WARNING', color: 'QV_ORANGE', background: 'QV_CREAM', tone: 'warning' },
  error: { icon: 'WARNING', color: 'QV_RED', background: 'LAVENDER_BLUSH', tone: 'error' },
} satisfies Record<string, Kind>;

interface NoticeProps {
  kind?: keyof typeof kinds;
  /**
   * Takes the place of the kind's icon. The background and the title's tone still follow `kind`.
   */
  image?: ImageKey;
  title?: string;
  /**
   * A plain string is wrapped in `Text`, because React Native cannot draw a bare string inside a
   * `View`. Other nodes are drawn as they are.
   */
  children?: ReactNode;
  action?: { label: string; onPress: () => unknown };
  onClose?: () => void;
}

export const Notice = ({ kind = 'info', image, title, children, action, onClose }: NoticeProps) => {
  const t = useTranslations();
  const { icon, color, background, tone }: Kind = kinds[kind];
  const content = (
    <>
      {image ? (
        <Image accessible={false} source={images[image]} style={styles.image} />
      ) : (
        <Icon name={icon} size={20} lineHeight={22} color={color} />
      )}
      <View style={styles.texts}>
        {title && (
          <Text variant="strong" tone={tone}>
            {title}
          </Text>
        )}
        {typeof children === 'string' ? <Text>{children}</Text> : children}
        {action && <Link onPress={action.onPress}>{action.label}</Link>}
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
  if (kind === 'info' || kind === 'success') return <View style={style}>{content}</View>;

  // The spoken message holds plain strings only: the title "Delayed" and the child "Try later"
  // give "Delayed. Try later". Children that are elements count as false and are filtered out, so
  // with them just the title is in the message.
  const message = [title, typeof children === 'string' && children].filter(Boolean).join('. ');
  return (
    <LiveRegion role="alert" message={message} style={style}>
      {content}
    </LiveRegion>
  );
};

const styles = StyleSheet.create({
  notice: { flexDirection: 'row', gap: 12, padding: 16, borderRadius: 16 },
  image: { width: 32, height: 32 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 4 },
});
