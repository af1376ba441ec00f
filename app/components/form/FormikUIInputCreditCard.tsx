import { ScanIcon } from './FormUIInputCreditcard';
import { FormikUIInputText, type FormikUIInputTextProps } from './text/FormikUIInputText';

interface Props {
  innerProps?: FormikUIInputTextProps;
  showScanIcon?: boolean;
  onIconPress?: () => void;
}

export const FormikUIInputCreditCard = ({
  innerProps = {},
  showScanIcon = false,
  onIconPress = () => undefined,
}: Props) => (
  <FormikUIInputText {...innerProps}>
    {showScanIcon && <ScanIcon onPress={onIconPress} />}
  </FormikUIInputText>
);
