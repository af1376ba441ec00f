import { useSelector } from 'react-redux';

import { TipsLoadingIndicator } from '#/components/booking/TipsLoadingIndicator';
import { AsyncContent } from '#/components/page/AsyncContent';
import { Page } from '#/components/page/Page';
import { useLoad } from '#/components/page/useLoad';
import { Text } from '#/components/text';
import { createTopBar } from '#/config/createTopBar';
import { getFareRules } from '#/store/api/bookingActions';
import type { RootState } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_PAYMENT_FARE_RULES: NoProps;
  }
}

const FareRules = () => {
  const cart = useSelector(({ booking }: RootState) => booking.bookingShoppingCart);
  const storefront = useSelector(getStorefront);
  const rules = useLoad(cart?.getCartId() ?? '', (dispatch) =>
    dispatch(getFareRules(storefront, { meta: cart?.meta ?? null })),
  );
  return (
    <Page background="white">
      <AsyncContent load={rules} skeleton={<TipsLoadingIndicator index={5} />}>
        {({ fareRules }) =>
          fareRules
            .split('<br>')
            .map((paragraph, index) => <Text key={index}>{paragraph.trim()}</Text>)
        }
      </AsyncContent>
    </Page>
  );
};

FareRules.navigatorOptions = createTopBar({
  title: 'NATIVE_BOOKING_PAYMENT_CASH_TERMS_RULES_LINK',
  showClose: true,
});

export default FareRules;
