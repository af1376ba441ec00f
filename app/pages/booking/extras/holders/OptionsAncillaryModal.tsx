import { useSelector } from 'react-redux';

import { CheckRow } from '#/components/extras/CheckRow';
import { Card } from '#/components/layout/card';
import { useBookingCart } from '#/components/step';
import { useTexts } from '#/components/text';
import { sumAmounts } from '#/models/base/money';
import type { AncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import type { RootState } from '#/store/asyncActions';

import { BoxPrice } from '../BoxPrice';
import { ExtraModal } from '../ExtraModal';
import { type ChoiceProps, choiceScreen } from './choiceScreen';
import { KitOptions } from './KitOptions';
import { listKits, priceTicked } from './kits';
import { useExtraReports } from './useExtraReports';
import { useTicks } from './useTicks';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_ANCILLARIES_OPTIONS_ANCILLARY_MODAL: { ancillaryItem: AncillaryOfferUIModel };
  }
}

/** Which parts of a kit everybody takes. */
const OptionsAncillaryModal = ({ ancillaryItem, cart, product }: ChoiceProps) => {
  const { cms } = ancillaryItem;
  const t = useTexts();
  const { save } = useBookingCart();
  const texts = useSelector(({ booking }: RootState) => booking.cmsAncillaries);
  const { reportChange } = useExtraReports(ancillaryItem);
  const kits = listKits(cart, product, texts);
  const options = kits.flatMap((kit) => kit.options);
  const keys = options.map(({ key }) => key);
  const ticks = useTicks(options.filter(({ isHeld }) => isHeld).map(({ key }) => key));
  const all = ticks.stateOf(keys);
  const bundlePrice = product.getTotal() ?? 0;
  const currencyCode = cart.getCurrencyCode() ?? '';

  const saveChoice = async () => {
    reportChange(
      kits.map(({ traveler }) => traveler),
      options.map(({ isHeld }) => isHeld),
      keys.map(ticks.has),
    );
    const productsOf = (isTicked: boolean) =>
      Object.fromEntries(
        kits.map((kit) => {
          const { isWhole } = priceTicked(kit, bundlePrice, ticks.has);
          return [
            kit.traveler.indexId,
            kit.options
              .filter(({ key }) => (isWhole || ticks.has(key)) === isTicked)
              .map((option) => option.product),
          ];
        }),
      );
    const changed = cart.setOptionTravelerAncillaryToMultipleTravelers(
      product,
      productsOf(true),
      productsOf(false),
    );
    return (await save(changed)) !== undefined;
  };

  return (
    <ExtraModal
      extra={cms}
      title={cms?.headline}
      text={cms?.description}
      notes={<BoxPrice offer={ancillaryItem} cart={cart} />}
      pages={[
        <>
          {kits.length > 1 && (
            <Card padding={16} paddingVertical={4}>
              <CheckRow
                name={t('NATIVE_BOOKING_ANCILLARY_ZONDA_KIT_LABEL_SELECT_ALL')}
                isChecked={all}
                onPress={() => ticks.setAll(keys, all !== true)}
              />
            </Card>
          )}
          {kits.map((kit, index) => (
            <KitOptions
              key={kit.traveler.indexId}
              {...{ kit, index, bundlePrice, currencyCode, ticks }}
            />
          ))}
        </>,
      ]}
      total={sumAmounts(kits.map((kit) => priceTicked(kit, bundlePrice, ticks.has).total))}
      currencyCode={currencyCode}
      onSave={saveChoice}
    />
  );
};

export default choiceScreen(OptionsAncillaryModal);
