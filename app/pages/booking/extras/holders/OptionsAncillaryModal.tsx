import { useSelector } from 'react-redux';

import { CheckRow } from '#/components/extras/CheckRow';
import { Card } from '#/components/layout/card';
import { useBookingCart } from '#/components/step';
import { useTexts } from '#/components/text';
import type { PropsOf } from '#/config/ScreenProps';
import { sumAmounts } from '#/models/base/money';
import type { AncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import type { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { RootState } from '#/store/asyncActions';

import { ExtraModal, extraModalButtons } from '../ExtraModal';
import { KitOptions } from './KitOptions';
import { listKits, priceOfKit } from './kits';
import { useExtraReports } from './useExtraReports';
import { useTicks } from './useTicks';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_ANCILLARIES_OPTIONS_ANCILLARY_MODAL: { ancillaryItem: AncillaryOfferUIModel };
  }
}

type Props = PropsOf<'BOOKING_ANCILLARIES_OPTIONS_ANCILLARY_MODAL'>;

interface ContentProps {
  cart: BookingShoppingCartUIModel;
  product: AncillaryUIModel;
}

const Content = (props: Props & ContentProps) => {
  const { ancillaryItem, cart, product } = props;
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
        kits.map((kit) => [
          kit.traveler.indexId,
          kit.options
            .filter(({ key }) => ticks.has(key) === isTicked)
            .map((option) => option.product),
        ]),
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
      total={sumAmounts(kits.map((kit) => priceOfKit(kit, bundlePrice, ticks.has).total))}
      currencyCode={currencyCode}
      onSave={saveChoice}
    />
  );
};

/** The screen BOOKING_ANCILLARIES_OPTIONS_ANCILLARY_MODAL: which parts of a kit everybody takes. */
const OptionsAncillaryModal = (props: Props) => {
  const { cart } = useBookingCart();
  const { ancillary: product } = props.ancillaryItem;
  return cart && product && <Content {...props} cart={cart} product={product} />;
};

OptionsAncillaryModal.navigatorButtons = extraModalButtons;

export default OptionsAncillaryModal;
