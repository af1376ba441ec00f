import { StyleSheet, View } from 'react-native';

import OverlayModalWrapper from '#/components/overlays/overlay-modal-wrapper/OverlayModalWrapper';
import { Text } from '#/components/text';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';
import type { FareConditions } from '#/services/content/fareBenefits';

import { BenefitRow } from './BenefitRow';
import type { FareOffer } from './fareOffer';
import { FlexName } from './FlexName';
import { SelectFareButton } from './SelectFareButton';

interface FlexUpgradePromptProps extends FareOffer {
  fare: LegFareEstimate;
  name: string;
  isFlexible: boolean;
  price: string;
  conditions: FareConditions;
  onClose: () => void;
}

export const FlexUpgradePrompt = (props: FlexUpgradePromptProps) => {
  const { fare, name, isFlexible, conditions, onClose } = props;
  const title = isFlexible ? <FlexName name={name} /> : name;
  return (
    <OverlayModalWrapper
      visible
      title={title}
      accessibilityLabel={name}
      count={2}
      onPress={onClose}
    >
      <View style={styles.content}>
        <Text variant="strong">{conditions.title}</Text>
        {conditions.benefits.map((benefit, index) => (
          <BenefitRow key={index} benefit={benefit} fareType={fare.fareType ?? ''} />
        ))}
        <SelectFareButton {...props} isPrimary />
      </View>
    </OverlayModalWrapper>
  );
};

const styles = StyleSheet.create({ content: { gap: 16, padding: 20, paddingTop: 4 } });
