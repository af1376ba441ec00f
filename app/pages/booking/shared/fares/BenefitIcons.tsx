import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import CmsUrlIcon from '#/components/content/cms-url-icon/CmsUrlIcon';
import Icon from '#/components/controls/icon/Icon';

/** The content service's icon for a free middle seat. The app replaces it with a sharper one. */
const MIDDLE_SEAT_ICON_PATH = '/model_m38_family_tax_benefit/2021-11/icon_LOPA_final_0.svg';

/** Hidden from screen readers, as the benefits are also described in text. */
export const BenefitIcons = memo(({ icons }: { icons: readonly string[] }) => (
  <View aria-hidden style={styles.icons}>
    {icons.map((url, index) =>
      url.endsWith(MIDDLE_SEAT_ICON_PATH) ? (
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
