/*
 * Turns features into notice rows, translating their title and description keys and scaling the
 * icon size to the screen.
 */
import Icon from '#/components/controls/icon/Icon';
import { useTranslations } from '#/components/text';
import { metrics } from '#/config/theme';

import { builtInFeatures, type Feature } from './features';
import { NoticeRow } from './UpdateNotice';

/**
 * The title key doubles as React key, so titles must differ within a list. An empty list draws
 * nothing; only a missing one falls back.
 */
export const FeatureList = ({ list = builtInFeatures }: { list?: readonly Feature[] }) => {
  const t = useTranslations();
  return list.map(({ icon, size, lineHeight, title, description }) => (
    <NoticeRow
      key={title}
      icon={
        <Icon
          name={icon}
          color="QV_BRAND_BLUE"
          size={metrics.getScaledRoundedValue(size)}
          lineHeight={lineHeight}
        />
      }
      title={t(title)}
      description={t(description)}
    />
  ));
};
