import { render, screen } from '@testing-library/react-native';

import { BaseModel } from '#/models/base/BaseModel';
import { ManageCartPurchased } from '#/models/cart/confirmationCarts';
import { ManageCartPurchasedTransformer } from '#/models/cart/ConfirmationTransformers';

import { DiscountRows, getTotalDiscount } from './DiscountRows';

const readCart = (record: object) =>
  ManageCartPurchased.create(ManageCartPurchasedTransformer.fromAPIModel(new BaseModel(record)));

test('a receipt shows the coupons and the discount of the response', () => {
  const cart = readCart({
    couponTotal: { quantity: 2, total: 100.1 },
    discountCode: 'VERANO',
    discountTotal: 50.2,
  });
  render(<DiscountRows {...cart} />);
  for (const text of [/\(2\)$/, '−$100.10', 'VERANO', '−$50.20'])
    expect(screen.getByText(text)).toBeVisible();
  expect(getTotalDiscount(cart)).toBe(150.3);
});

test('a receipt without discounts has no rows for them', () => {
  render(<DiscountRows {...readCart({})} />);
  expect(screen.toJSON()).toBeNull();
});
