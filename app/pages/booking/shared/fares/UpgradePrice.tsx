import { AmountRow } from '#/components/layout/AmountRow';
import { NameAndDetail, Text } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';

interface Props {
  name: string;
  detail: string;
  amount: number;
  currencyCode?: string | null;
}

export const UpgradePrice = ({ name, detail, amount, currencyCode }: Props) => (
  <AmountRow
    name={<NameAndDetail name={name} detail={detail} />}
    amount={
      <Text variant="time">
        {`+${MessageFormat.formatCurrency(amount)} `}
        <Text variant="caption">{currencyCode}</Text>
      </Text>
    }
  />
);
