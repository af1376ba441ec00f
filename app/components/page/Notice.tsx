import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { ButtonIcon } from '#/components/controls/button-icon';
import { Icon } from '#/components/controls/icon';
import { Link } from '#/components/controls/link';
import { Announced, Text, type TextTone, useTexts } from '#/components/text';
import { type ColorKey, colors, type GlyphName } from '#/config/theme';
import { type ImageKey, images } from '#/config/theme/images';

interface Kind {
  icon: GlyphName;
  color: ColorKey;
  ground: ColorKey;
  tone: TextTone;
}

const kinds = {
  info: { icon: 'INFO', color: 'QV_LIGHT_BLUE', ground: 'QV_LIGHT_BLUE_ULTRA', tone: 'ink' },
  good: { icon: 'CHECK', color: 'QV_GREEN', ground: 'QV_LIGHT_GREEN', tone: 'good' },
  warning: { icon: 'WARNING', color: 'QV_ORANGE', ground: 'QV_CREAM', tone: 'late' },
  failure: { icon: 'WARNING', color: 'QV_RED', ground: 'LAVENDER_BLUSH', tone: 'urgent' },
} satisfies Record<string, Kind>;

interface NoticeProps {
  kind?: keyof typeof kinds;
  /** In place of the sign of its kind. */
  picture?: ImageKey;
  title?: string;
  children?: ReactNode;
  /** One thing to do about it; `isNamed` where several notices stand together, and each has the same to do. */
  action?: { label: string; isNamed?: boolean; onPress: () => unknown };
  /** With it, a cross takes the notice away. */
  onClose?: () => void;
}

/** Something to know, within a page. Screen readers say a warning or a failure as soon as it appears. */
export const Notice = ({
  kind = 'info',
  picture,
  title,
  children,
  action,
  onClose,
}: NoticeProps) => {
  const t = useTexts();
  const { icon, color, ground, tone }: Kind = kinds[kind];
  const content = (
    <>
      {picture ? (
        <Image accessible={false} source={images[picture]} style={styles.picture} />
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
            accessibilityLabel={action.isNamed ? `${action.label}: ${title}` : undefined}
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
  const style = [styles.notice, { backgroundColor: colors[ground] }];
  if (kind === 'info' || kind === 'good') return <View style={style}>{content}</View>;

  const words = [title, typeof children === 'string' && children].filter(Boolean).join('. ');
  return (
    <Announced role="alert" words={words} style={style}>
      {content}
    </Announced>
  );
};

const styles = StyleSheet.create({
  notice: { flexDirection: 'row', gap: 12, padding: 16, borderRadius: 16 },
  picture: { width: 32, height: 32 },
  words: { flex: 1, alignItems: 'flex-start', gap: 4 },
});
