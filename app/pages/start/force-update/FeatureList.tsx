import Icon from '#/components/controls/icon';
import { metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';

import { builtInFeatures, type Feature } from './features';
import { NoticeRow } from './UpdateNotice';

export const FeatureList = ({ list = builtInFeatures }: { list?: readonly Feature[] }) =>
  list.map(({ icon, size, lineHeight, title, description }) => (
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
      title={TranslateManager.get(title)}
      description={TranslateManager.get(description)}
    />
  ));
