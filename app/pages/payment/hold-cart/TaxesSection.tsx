import { SectionSeparator } from '#/components/layout/SectionSeparator';
import { TAX_NAMES } from '#/components/payment/taxNames';
import { SummaryItem } from '#/components/purchase/SummaryItem';
import { useTranslations } from '#/components/text';
import type { CurrencyValue } from '#/models/base/CurrencyValueUIModel';

interface Props {
  taxes: Pick<CurrencyValue, 'taxDetails' | 'totalTax'>;
  currencyCode?: string;
}

export const TaxesSection = ({ taxes, currencyCode }: Props) => {
  const t = useTranslations();
  const { taxDetails = {}, totalTax } = taxes;
  return (
    <>
      {Object.entries(taxDetails).map(([code, tax]) => {
        const name = TAX_NAMES[code];
        return (
          tax > 0 && (
            <SummaryItem
              key={code}
              subtitle={name ? t(name) : code}
              price={tax}
              currencyCode={currencyCode}
            />
          )
        );
      })}
      <SectionSeparator />
      <SummaryItem
        title={t('NATIVE_BOOKING_CART_TAXES_TITLE_TAX_TOTAL')}
        price={totalTax}
        currencyCode={currencyCode}
      />
    </>
  );
};
