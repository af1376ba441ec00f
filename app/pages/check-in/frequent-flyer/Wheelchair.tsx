import { Image, StyleSheet, View } from 'react-native';

import { Field } from '#/components/form/engine/Field';
import { useFormSelector } from '#/components/form/engine/useFormSelector';
import { FormInputCheckbox } from '#/components/form/FormInputCheckbox';
import { Text, useTranslations } from '#/components/text';
import { WheelchairDisclaimer } from '#/components/trip/WheelchairNotice';
import { colors, metrics } from '#/config/theme';
import { type ImageKey, images } from '#/config/theme/images';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import { getAtPath } from '#/models/forms/valuePath';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';

import { toEntryName } from './entries';

const toField = (traveler: BookedTraveler) =>
  `${toEntryName(traveler)}.specialServiceAvailable` as const;

export const WheelchairCheckbox = ({ traveler }: { traveler: BookedTraveler }) => {
  const t = useTranslations();
  const field = toField(traveler);
  const isRequested = useFormSelector(({ values }) => Boolean(getAtPath(values, field)));
  const image: ImageKey = isRequested ? 'WHEEL_CHAIR_WITH_CHECK' : 'WHEELCHAIR_GRAY';
  return (
    <View>
      <Text variant="strong">{t('INIT_APP_SPECIAL_SERVICES')}</Text>
      <Field
        name={field}
        component={FormInputCheckbox}
        props={{
          label: t('NATIVE_CKN_APP_SSWHEELCHAIR_REQUEST'),
          image,
          checkMetaAndChanged: false,
          checked: Boolean(traveler.specialServiceAvailable),
        }}
      />
    </View>
  );
};

interface NoticeProps {
  leg: BookedLegUIModel;
  travelers: readonly BookedTraveler[];
}

export const WheelchairRequestNotice = ({ leg, travelers }: NoticeProps) => {
  const t = useTranslations();
  const isRequested = useFormSelector(({ values }) =>
    travelers.some((traveler) => Boolean(getAtPath(values, toField(traveler)))),
  );
  if (!isRequested) return null;
  return (
    <View aria-live="polite" style={[styles.row, styles.notice]}>
      <Image source={images.WHEEL_CHAIR_WITH_CHECK} accessible={false} style={styles.image} />
      <View style={styles.text}>
        <Text variant="title">{t('INIT_APP_SPECIAL_SERVICES')}</Text>
        <WheelchairDisclaimer leg={leg} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1, gap: 4 },
  image: { width: 32, height: 32, resizeMode: 'contain' },
  notice: {
    padding: 16,
    borderRadius: metrics.borderRadius,
    backgroundColor: colors.QV_LIGHT_BLUE_ULTRA,
  },
});
