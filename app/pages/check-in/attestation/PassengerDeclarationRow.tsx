/*
 * Shows one traveller with the passenger type and, once a declaration exists, whether it lets them
 * travel and a button to change it. The outcome is worked out from the declaration by isAccepted
 * on each render, so nothing here needs to be kept in step with it.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Icon from '#/components/controls/icon/Icon';
import { Text, useTranslations } from '#/components/text';
import type { KeyEnding } from '#/config/texts/translationKeys';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';

import { isAccepted, type PassengerDeclaration } from './declarations';

interface Props {
  passenger: BookedTraveler;
  declaration?: PassengerDeclaration;
  onChange: () => unknown;
}

/**
 * The endings that complete this translation key prefix, which lets the key built in the component
 * be type-checked.
 */
type PaxType = KeyEnding<'NATIVE_BOOKING_PAX_SELECTION_COMPLETED_CARD_TYPE_'>;

export const PassengerDeclarationRow = ({ passenger, declaration, onChange }: Props) => {
  const t = useTranslations();
  // Undefined without a declaration, but it is read only inside the block that requires one.
  // There, a falsy value means the declaration was not accepted.
  const canTravel = declaration && isAccepted(declaration);
  // A missing or empty type counts as ADULT. The cast isn't checked at run time, so any other
  // value must have a matching translation key.
  const type = (passenger.classificationPaxType || 'ADULT') as PaxType;
  return (
    <View style={styles.row}>
      <View style={styles.text}>
        <Text variant="title">
          {`${passenger.getTravelerName()}  `}
          <Text variant="caption" tone="secondary">
            {t(`NATIVE_BOOKING_PAX_SELECTION_COMPLETED_CARD_TYPE_${type}`)}
          </Text>
        </Text>
        {declaration && (
          <View style={styles.status}>
            <Icon
              name={canTravel ? 'CHECK_FAT' : 'INFO'}
              color={canTravel ? 'QV_GREEN' : 'GREY'}
              size={canTravel ? 12 : 16}
              lineHeight={20}
            />
            <Text tone="secondary" style={styles.outcome}>
              {t(
                canTravel
                  ? 'NATIVE_ATTESTATION_DECLARATION_ACCEPTED'
                  : 'NATIVE_ATTESTATION_NOT_ALLOWED_PASSENGER',
              )}
            </Text>
          </View>
        )}
      </View>
      {declaration && (
        <ButtonGeneral
          size="small"
          type="outline"
          color="QV_LIGHT_BLUE_ALT"
          accessibilityLabel={`${t('NATIVE_ATTESTATION_DECLARATION_LABEL')}, ${passenger.getTravelerName()}`}
          onPress={onChange}
        >
          {t('NATIVE_ATTESTATION_DECLARATION_LABEL')}
        </ButtonGeneral>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 90, paddingVertical: 8 },
  text: { flex: 1 },
  status: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  outcome: { flexShrink: 1 },
});
