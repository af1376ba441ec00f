import { CartPNR, type CartPNRRecord } from '#/models/cart/CartPNR';

export class CartPNRCollectionUIModel {
  readonly _carts: CartPNR[];

  constructor(carts: readonly (CartPNR | CartPNRRecord)[] | null = []) {
    this._carts = (carts ?? []).map((cart) =>
      cart instanceof CartPNR ? cart : CartPNR.create(cart),
    );
  }

  getAllCarts(): CartPNR[] {
    return this._carts;
  }

  getCartByLegCode(legCode: string): CartPNR | undefined {
    return this._carts.find((cart) => cart.legCode === legCode);
  }

  getNumberOfTravelers(): number {
    return this._carts[0]?.getAllTravelers().size ?? 0;
  }

  getPrimaryTravelerLastName() {
    return this._carts[0]?.getPrimaryTravelerLastName();
  }
}
