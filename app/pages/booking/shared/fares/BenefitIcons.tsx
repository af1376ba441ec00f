import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import CmsUrlIcon from '#/components/content/cms-url-icon/CmsUrlIcon';
import Icon from '#/components/controls/icon/Icon';

/** The content service's picture of a free middle seat; the app has a sharper one. */
const MIDDLE_SEAT = '/model_m38_family_tax_benefit/2021-11/icon_LOPA_final_0.svg';

/** Benefits in short. What they say stands in words beside or below them. */
export const BenefitIcons = memo(({ icons }: { icons: readonly string[] }) => (
  <View aria-hidden style={styles.icons}>
    {icons.map((url, index) =>
      url.endsWith(MIDDLE_SEAT) ? (
        <Icon
          key={index}
          name="ALTIVA_LIGHT_MIDDLE_ROW"
          color="BENEFIT_LIGHT_GOLD_COLOR"
          size={20}
          lineHeight={20}
        />
      ) : (
        <CmsUrlIcon key={index} url={url} />
      ),
    )}
  </View>
));

const styles = StyleSheet.create({
  icons: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
});
